// The world map of the older windows: an overview of the regions, and the map of one with the player and the party. It
// only shows; the newer map, to which it leads, also warps.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class MapInfo;
class RectTransform;
class ScrollView;
class Text;
enum class MapType : int32_t;

class WorldMpaUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff(); // hides it at once

    void ClickTab(int tab);            // MapType
    void ClickLocalIcon(int mapIndex); // a region
    void ClickGoVillige(int mapIndex); // 0 is where the player is
    void ClickZoom();                  // between a part of the map and all of it
    void ClickWarp();
    void ResetPartyMemberPos();

    Ref<SceneObject> WorldMapContainer, LocalMapContainer, TitleContainer, Button_Castle;
    List<Ref<SceneObject>> Checkmark;  // of the tabs, by MapType
    List<Ref<SceneObject>> Image_Here; // over the region in which the player is
    Ref<RectTransform> Image_MyPoint;
    List<Ref<RectTransform>> Image_PartyMemberPoint;  // by member number, from 1; each holds a label
    List<Ref<RectTransform>> Place_Name;              // each holds a label
    Ref<Text> Text_Name, Text_Zoom;                   // of the region; what the button does
    Ref<RectTransform> MapScrollRect, LocalContainer; // the second moves in the first
    Ref<Image> Button_Zoom;

    ::MapType MapType_{};
    int OpenMapIndex = 0; // 0 is the current one

    WorldMpaUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    struct RowsCut;
    void SetMap();
    void OpenLocalMap();
    Ref<RectTransform> PictureOf(const MapInfo& map);
    void ShowPlaces();
    void ShowMyPoint();
    void ShowWhole();
    void FitTo(const Rect& ground);
    void FitToRows(const MapInfo& map);
    void BringHere(const RowsCut& cut, float height);
    void KeepNamesOffPlayer(float size);
    void ForMarks(const std::function<void(SceneObject& mark)>& call);

    Ref<ScrollView> scroll;
    bool bZoom = false; // only a part of the map is seen
    float usualScale = 1;
    Dictionary<int, Ref<RectTransform>> dic_LocalMap;
    Ref<RectTransform> shown; // one of them
};
