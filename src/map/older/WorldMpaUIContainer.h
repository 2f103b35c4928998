// The world map of the older main screen: an overview of the regions, and the map of one with the player and the party.
// It only shows; the newer map also warps.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class MapInfo;
class RectTransform;
class ScrollView;
class Text;
class WarpListItem;
enum class MapType : int32_t;

class WorldMpaUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff(); // hides it at once

    void ClickTab(int tab);            // MapType
    void ClickLocalIcon(int mapIndex); // a region
    void ClickGoVillige(int mapIndex);
    void ClickZoom(); // between a part of the map and all of it
    void ClickFavoritesList();
    void ClickShortcutIcon(const std::string& name, const Ref<SceneObject>& icon); // the player's mark goes there

    void ResetPartyMemberPos();
    void PartyMemberMove(uint32_t unique);

    Ref<SceneObject> WorldMapContainer, LocalMapContainer, TitleContainer, Image_MyPoint, Button_Castle, Button_2001,
        Button_5001;
    List<Ref<SceneObject>> Checkmark; // of the tabs, by MapType
    List<Ref<::WarpListItem>> WarpListItem_;
    List<Ref<RectTransform>> Image_PartyMemberPoint; // by member number, from 1; each holds a label
    Ref<Text> Text_ShortcutName, Text_CostCoin;
    Ref<RectTransform> LocalContainer;
    Ref<ScrollView> MapScrollRect;
    Ref<Image> Button_Warp, Image_Cost, Button_Zoom;

    ::MapType MapType_{};
    int OpenMapIndex = 0; // 0 is the current one

    WorldMpaUIContainer() : Component(Steps::None) {}

private:
    void SetMap();
    void OpenLocalMap();
    Ref<SceneObject> PictureOf(int mapIndex);
    void ShowNameAndCost(const MapInfo& map);
    void ShowWhole();
    void ForMarks(const std::function<void(SceneObject& mark)>& call);

    bool bZoom = true; // a part of the map is seen
    Dictionary<int, Ref<SceneObject>> dic_LocalMap;
    Ref<SceneObject> shown; // one of them
};
