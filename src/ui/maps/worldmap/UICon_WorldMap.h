// The world map has two views: an overview of all regions, and the map of one region with the player, his party, and
// the places to which he can warp. The map of a region can be dragged and zoomed. A list beside it names its places.
#pragma once

#include "engine/Math.h"
#include "map/GroupPicture.h"
#include "protocol/enums/Maps.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"
#include "ui/framework/UICon.h"

#include <span>

class FavoritesWarpListCon;
class Image;
class InputField;
class LocalMapShortcutIcon;
class PointPool;
class RectTransform;
class ScrollView;
class Text;
class WarpList;
class WarpListItem;
class _TextData_WarpInfo;
struct stHaksalPlayerInfo;

class UICon_WorldMap : public UICon {
public:
    // --- Views (UICon_WorldMap.cpp)
    void Open() override; // shows the region where the player is, if there is a map of it
    void Close() override;
    void ClickWorldMap();              // shows the overview
    void ClickLocalIcon(int mapIndex); // shows a region; 0 says that the region will come later
    void ClickMyPoint();               // shows the region where the player is, with him in the middle
    void ClickMainTab(int index);      // only paints the tab of the view that is shown
    void ClickZoom(int zoom);          // zoom: a ZoomType
    void PlusZoom();
    void MinusZoom();
    // Moves the map until the mark is in the middle, unless the whole map is shown.
    void SetLocalContainerPos(const Ref<RectTransform>& mark);

    // --- Places to warp to (UICon_WorldMap_WarpList.cpp)
    using UICon::ClickListItem;
    // Chooses the place of that row. With bShortIcon its icon was pressed, so the map doesn't move; otherwise a second
    // press closes an area in the list.
    void ClickListItem(const Ref<WarpListItem>& listItem, bool bShortIcon);
    void ShowWarpPrice();                  // of the chosen place, and whether the player can pay it
    void ClickShortcutIcon(int warpId);    // chooses that place, as a press on its icon does
    void ClickWarp();                      // takes the player to the chosen place
    void WarpResult() { Close(); }         // called when the player has been taken there
    void NpcBookParantOpen(int warpIndex); // shows another map, and chooses an area there
    void NpcBookOpen(int warpIndex);       // chooses a place within that area
    // For layouts with a map of their own, prefab_LocalMap: lists the places whose icons lie on it, as far as the table
    // WarpInfo marks them as favourites of everybody.
    void SetListType_Area();

    // --- Characters, and the goals of quests (UICon_WorldMap_Marks.cpp)
    void ShowOwnPoint(); // marks the player, if the map that is shown has his place
    void ResetPartyMemberPos();
    void PartyMemberMove(uint32_t unique); // does nothing if that player isn't in the party
    // Marks hunted killers on the map that is shown. A press on a mark leads to the killer. The server sends them in
    // pages.
    void SetChaosPos(int page, std::span<const stHaksalPlayerInfo> info);
    void ClickChaosPoiont(uint32_t unique, const std::string& NickName);
    void ShowQuestPoints();

    // --- Favourites, kept on the device, and the search (UICon_WorldMap_Favorites.cpp)
    void ClickFavoritesWarp(int wid); // adds a place to the favourites, or removes it
    void ClickFavoritesList();
    void Search(); // shows only the places whose names contain the typed text; if there are none, all areas

    Ref<SceneObject> WorldMapContainer, LocalMapContainer, WarpListCon, LeftUICon, _Button_Favorites;
    // Its children are the buttons of the regions, in the order in which the define table opens them. Each is named
    // after its map, such as Region_101.
    Ref<SceneObject> _TransParentOF_Button_Area;
    Ref<ScrollView> _ScrollRect_WorldMap;
    Ref<RectTransform> MapView;       // the whole visible part of the map, also below the list of places
    Ref<RectTransform> MapScrollRect; // the part of the map beside that list; the map is centred there
    Ref<RectTransform> LocalContainer, _Parent_WarpList;
    Ref<Image> _Image_Local, Image_Around; // the land of the map, and what surrounds it
    Ref<Text> Text_MapName;
    Ref<::FavoritesWarpListCon> FavoritesWarpListCon_;
    Ref<InputField> inputField_FindName;
    Ref<SceneObject> prefab_LocalMap; // holds a LocalMapShortcutIcon for each place, if the layout has such a map
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Obj_MainTabSelected;
    List<Ref<Image>> Image_ZomeBtn; // the buttons for the zoom, the nearest view first

    // Marks on the map. Their positions are measured from its lower left corner.
    Ref<RectTransform> Image_MyPoint, Icon_Select;
    Ref<Text> _Icon_Select_Name;
    List<Ref<RectTransform>> Image_PartyMemberPoint; // the marks of all maps (MarkMap)
    List<Ref<RectTransform>> Image_ChaosPoint;       // more are made when they are needed; each has an icon and a label
    int i32ChaosArr = 0;                             // how many of them are in use
    Ref<PointPool> QuestPoints;                      // numbered marks for the goals of the player's quests
    Ref<SceneObject> QuestNames;
    Ref<Text> Text_QuestPoints; // the quest of each number

    Ref<Image> Button_Warp, Image_Cost, _Selected_ListObj;
    Ref<Text> Text_CostCoin;
    Ref<LocalMapShortcutIcon> _LocalMapShortcutIcon_Template;
    Ref<::WarpListItem> _WarpListItem_Template;
    Ref<WarpList> _WarpList_Template;

    ::MapType MapType_ = ::MapType::Local;
    ::ZoomType ZoomType_ = ::ZoomType::expand;
    int i32OpenMapIndex = 0, i32OpenGroupIndex = 0; // the map and the group that are shown; 0: no map yet
    int WarpIndex = 0;                              // the chosen place; 0 for none
    List<Ref<WarpList>> WarpListItem_;              // the areas in the list
    List<int> list_FavoritesWarpID;
    int i32MaxFavorites = 10;

    // Sizes of marks and icons on the map, from the farthest to the nearest view. They shrink while the map grows.
    static constexpr float _fShort_MinSize = 1 / 6.f, _fShort_MaxSize = 1; // of icons
    List<float> Tesst_fscale{2.6f, 1, 0.5f}, Tesst_fscale_Icon{_fShort_MaxSize, 0.375f, _fShort_MinSize};

protected:
    void LateStep() override; // makes room for marks and their names (UICon_WorldMap_Signs.cpp)

private:
    void Init(); // resets the window: no map is shown and no place is chosen
    void ShowView(::MapType view);
    void ShowRegion(int mapIndex); // shows the main group of that region
    void SetMap(int mapIndex, int group);
    void OpenLocalMap();
    void ChooseAtFirst(); // chooses the place of the player; on another map, the first one in the list
    bool IsCanZoom() const;
    void SetZoomUI(); // called when the zoom has changed
    Vector2 Focus() const;
    int ZoomStep() const; // 0: the whole map is shown; 2: the nearest view
    float Zoom() const;   // how many times larger than the whole map
    float IconScale() const { return Tesst_fscale_Icon[ZoomStep()]; }
    Routine ZoomOverSeconds(float zoom, float markScale, float iconScale);
    Routine MoveOverSeconds(Vector2 end, float seconds);
    Vector2 PlaceOf(const Int3& tile) const;
    bool IsOnPicture(int map, const Int3& tile) const; // whether the group that is shown has that tile
    void ForMarks(const std::function<void(RectTransform& mark)>& call);
    void Set_Sibling(const Ref<RectTransform>& icon); // draws that icon above the others
    void ShowPicture();                               // shows the picture of the map

    // --- Room for marks and their names (UICon_WorldMap_Signs.cpp)

    struct Sign {
        Ref<RectTransform> Mark;
        Ref<Text> Name;
        Rect Area = {}; // what the mark covers, see PlaceSigns
    };
    struct SignLook { // a mark and its name
        std::string Name;
        Vector2 Place, Size; // of the mark, before it moves aside
        const RectTransform* Mark;
        bool operator==(const SignLook&) const = default;
    };
    struct MapLook { // what decides where marks and their names have room
        Rect View;
        std::vector<Rect> Covered;
        const RectTransform* Chosen = nullptr;
        std::vector<SignLook> Signs;
        bool operator==(const MapLook&) const = default;
    };
    Rect OnMap(const RectTransform& part) const;
    std::vector<Sign> SignsByRank() const;
    static std::vector<SignLook> LooksOf(const std::vector<Sign>& signs);
    std::vector<Rect> AreasOf(std::initializer_list<Ref<SceneObject>> parts) const;
    static bool PlaceName(const Sign& sign, const Rect& view, std::vector<Rect>& taken);
    void PlaceSigns(std::vector<Sign>& signs, std::vector<Rect>& taken);
    void FrameChosen(std::vector<Sign>& signs);

    // --- The list of places
    void SetWarpList(); // fills it for the map that is shown, if that is another one now
    // Adds an area to the list, or a place to its area.
    void AddWarp(const _TextData_WarpInfo& warp, Dictionary<int, Ref<WarpList>>& areas);
    Ref<WarpList> CreateWarpListItem(const _TextData_WarpInfo& warp); // a row without places in it, at the end
    void AddAreaIcon(const _TextData_WarpInfo& warp, WarpList& area);
    void AddPlace(const _TextData_WarpInfo& warp, WarpList& area);
    void TakeBackWarpList();
    void TakeBackIcons();
    void ShowInnerIcon(int warpId);
    void Unfold(const Ref<WarpListItem>& area); // opens that area in the list and closes the others; null closes all
    // Chooses the place of that row: frames it in the list and on the map, and shows its price. An area opens; if the
    // row can't be seen yet, the area in which it lies does.
    void Choose(const Ref<WarpListItem>& row);
    void ChooseAndShow(const Ref<WarpListItem>& row); // the same, and moves the map there
    void LetGo();                                     // ends the choice of a place
    // Frames the chosen place on the map, and shows its price. place: its icon; null: no place is chosen.
    void SetWarpCostAndBtn(int warpId, const Ref<RectTransform>& place);

    void SetPointPos(); // marks everybody, and the goals of quests, on the map that is shown
    void MemberPosInit();
    void AskForChaos();
    void HideChaos();
    void MarkKiller(uint32_t unique, const std::string& name, const Int3& tile);
    void CreateChaosPoint();

    void GetFavoritesWarpList();
    void SaveFavoritesWarpList();
    void UpdateFavoritesWarpList();

    MapLook laidOut; // as it was when the marks last got their places
    GroupPicture picture;
    std::pair<int, int> listed; // the map and the group in the list; 0 for none
    bool isAskingForChaos = false;
    RunningRoutine MoveRoutine, ZoomRoutine;
    List<Ref<LocalMapShortcutIcon>> Lst_LocalMapShortcutIcon; // the icons of the areas
    Ref<RectTransform> chosenMark;
    Ref<LocalMapShortcutIcon> Inner_ShortcutIcon; // the icon of the chosen place, if it lies within an area
    std::optional<ObjectPool_PoolAlbe<LocalMapShortcutIcon>> _Pool_LocalMapShotIcon;
    std::optional<ObjectPool_PoolAlbe<::WarpListItem>> _Pool_WarpListItem;
    std::optional<ObjectPool_PoolAlbe<WarpList>> _Pool_WarpList;
};
