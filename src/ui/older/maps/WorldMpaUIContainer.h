// The world map of the older windows: an overview of the regions, and the map of one region with the player and his
// party. To warp, the player goes on to the newer map.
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
    void CallUIAllOff(); // hides the window at once

    void ClickTab(int tab);            // tab: a MapType
    void ClickLocalIcon(int mapIndex); // mapIndex: the map of a region
    void ClickGoVillige(int mapIndex); // mapIndex: 0 for the map where the player is
    void ClickZoom();                  // switches between a part of the map and the whole
    void ClickWarp();                  // only tells the dead that they can't warp
    void ClickFavoritesList();         // only tells that there are no favourites yet
    void ClickShortcutIcon(int place); // place: in Place_Name; marks it and writes its name
    void ResetPartyMemberPos();        // moves the marks of the party
    void ShowMyPoint();                // moves the player's own mark

    Ref<SceneObject> WorldMapContainer, LocalMapContainer, TitleContainer, Button_Castle;
    List<Ref<SceneObject>> Checkmark;  // mark the chosen tab, by MapType
    List<Ref<SceneObject>> Image_Here; // each is named after its region's map, such as Region_101
    Ref<RectTransform> Image_MyPoint;
    // by member number, beginning with member 1; each mark holds a label
    List<Ref<RectTransform>> Image_PartyMemberPoint;
    List<Ref<RectTransform>> Place_Name;              // each holds a label
    Ref<Text> Text_Name, Text_Zoom;                   // the name of the region; what the zoom button does
    Ref<Text> Text_ShortcutName;                      // the name of the place that was pressed last
    Ref<SceneObject> Image_Shortcut;                  // lies around that place
    Ref<RectTransform> MapScrollRect, LocalContainer; // LocalContainer moves inside of MapScrollRect
    Ref<Image> Button_Zoom;

    ::MapType MapType_{};
    int OpenMapIndex = 0; // 0: the map where the player is

    WorldMpaUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void SetMap();       // shows the chosen tab
    void OpenLocalMap(); // shows the map of the region OpenMapIndex
    Ref<RectTransform> PictureOf(const MapInfo& map);
    void ChoosePlace(SceneObject& place); // place: what was pressed; it holds the place's name
    void ShowPlaces();
    void ForMarks(const std::function<void(SceneObject& mark)>& call);
    // Places on the map count as in OlderMaps, from the lower corner of its square. Marks lie on the picture, so their
    // positions are such places.
    void ShowOnly(const Rect& ground, float scale); // this part of the square fills LocalContainer
    // Moves LocalContainer, as far as the edges of the ground allow.
    void BringToMiddle(const Vector2& place, const Rect& ground, float scale);
    // The usual way: the part of the map that has ground fills the view.
    void FitTo(const Rect& ground);
    void KeepNamesOffPlayer(float size);
    // For a map without pictures of its ground (WorldMpaUIContainer_Rows.cpp). All maps in content/ have them, those of
    // other content may not; WorldMapTest has such a map.
    struct RowsCut;
    void FitToRows(const MapInfo& map);
    void BringHere(const RowsCut& cut, float height);
    void ShowWhole();

    Ref<ScrollView> scroll;
    bool bZoom = false;                               // true: only a part of the map is shown
    float usualScale = 1;                             // of LocalContainer, as the layout has it
    Dictionary<int, Ref<RectTransform>> dic_LocalMap; // by map, the pictures that were shown so far
    Ref<RectTransform> shown;                         // the picture in dic_LocalMap that is shown
};
