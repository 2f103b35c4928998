// The world map: an overview of all regions, and the map of one with the player, the party, and the places to which one
// can warp. The map can be drawn and zoomed; a list beside it names its places.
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
    void Open() override; // where the player is, if that place is on a map
    void Close() override;
    void ClickWorldMap();              // the overview
    void ClickLocalIcon(int mapIndex); // a region; 0 stands for those to come
    void ClickDungeon(int dungeon);    // the window that leads there
    void ClickMyPoint();
    void ClickMainTab(int index);
    void ClickZoom(int zoom); // ZoomType
    void PlusZoom();
    void MinusZoom();
    // Brings a mark to the middle, unless the whole map is seen.
    void SetLocalContainerPos(const Ref<RectTransform>& mark);

    // --- Places to warp to (UICon_WorldMap_WarpList.cpp)
    using UICon::ClickListItem;
    // Chosen by its icon it stays open, and the map stays where it is.
    void ClickListItem(const Ref<WarpListItem>& listItem, bool bShortIcon);
    void ChooseHuntingGround(); // the first of the map
    void ClickShortcutIcon(int warpId, const Ref<LocalMapShortcutIcon>& icon);
    void ClickWarp();
    void WarpResult() { Close(); }         // the player is there
    void NpcBookParantOpen(int warpIndex); // shows an area of another map
    void NpcBookOpen(int warpIndex);       // and then a place in it

    // --- People, and where quests lead (UICon_WorldMap_Marks.cpp)
    void ResetPartyMemberPos();
    void PartyMemberMove(uint32_t unique);
    // Hunted killers on the map that is shown: a press leads to them. They come page by page.
    void SetChaosPos(int page, std::span<const stHaksalPlayerInfo> info);
    void ClickChaosPoiont(uint32_t unique, const std::string& NickName);
    void ShowQuestPoints();

    // --- Favourites, kept on the device, and the search (UICon_WorldMap_Favorites.cpp)
    void ClickFavoritesWarp(int wid); // adds or removes one
    void ClickFavoritesList();
    void Search(); // shows the places that the typed text names

    Ref<SceneObject> WorldMapContainer, LocalMapContainer, WarpListCon, LeftUICon, _Button_Favorites,
        _TransParentOF_Button_Area; // its children are the regions' buttons
    Ref<ScrollView> _ScrollRect_WorldMap;
    Ref<RectTransform> MapView;       // all of the map that is seen, also round the list of places
    Ref<RectTransform> MapScrollRect; // what that list leaves free: the map is centred and ends there
    Ref<RectTransform> LocalContainer, _Parent_WarpList;
    Ref<Image> _Image_Local, Image_Around; // its land, and what lies round it
    Ref<Text> Text_MapName;
    Ref<::FavoritesWarpListCon> FavoritesWarpListCon_;
    Ref<InputField> inputField_FindName;
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Obj_MainTabSelected;
    List<Ref<Image>> Image_ZomeBtn; // from near to far

    // Marks on the map, anchored in its lower left corner.
    Ref<RectTransform> Image_MyPoint, Icon_Select;
    Ref<Text> _Icon_Select_Name;
    List<Ref<RectTransform>> Image_PartyMemberPoint; // by member number, from 1; each holds a label
    List<Ref<RectTransform>> Image_ChaosPoint;       // as many as were needed; each holds an icon and a label
    int i32ChaosArr = 0;                             // how many of them are in use
    Ref<PointPool> QuestPoints;                      // where the player's quests lead
    Ref<SceneObject> QuestNames;
    Ref<Text> Text_QuestPoints; // which quest each number stands for

    Ref<Image> Button_Warp, Image_Cost, _Selected_ListObj;
    Ref<Text> Text_CostCoin;
    Ref<LocalMapShortcutIcon> _LocalMapShortcutIcon_Template;
    Ref<::WarpListItem> _WarpListItem_Template;
    Ref<WarpList> _WarpList_Template;

    ::MapType MapType_ = ::MapType::Local;
    ::ZoomType ZoomType_ = ::ZoomType::expand;
    int i32OpenMapIndex = 0, i32OpenGroupIndex = 0; // what the map shows; 0 is no map yet
    int WarpIndex = 0;                              // the chosen place
    List<Ref<WarpList>> WarpListItem_;              // the areas of the map
    List<int> list_FavoritesWarpID;
    int i32MaxFavorites = 10;

    // Sizes of marks and icons on the map, from far to near; it grows below them.
    List<float> Tesst_fscale{2.6f, 1, 0.5f}, Tesst_fscale_Icon{3, 1.5f, 1};
    float _fShort_MinSize = 0.1666f, _fShort_MaxSize = 0.1666f;

protected:
    void LateStep() override; // signs and names make room for each other (UICon_WorldMap_Signs.cpp)

private:
    void Init(); // no map is shown, and no place chosen
    void ShowView(::MapType view);
    void ShowRegion(int mapIndex); // its main group
    void SetMap(int mapIndex, int group);
    void OpenLocalMap();
    void ChoosePlace(); // the player's, or the first of another map
    bool IsCanZoom() const;
    void SetZoomUI(); // after another step was chosen
    void FillZoomButtons();
    Vector2 MiddleOfView() const; // that stays there when the map grows or shrinks
    int ZoomStep() const;         // 0 the whole map, 2 the nearest
    float Zoom() const;           // so many times as large as the whole map
    float IconScale() const;
    Routine ZoomOverSeconds(float zoom, float markScale, float iconScale);
    Routine MoveOverSeconds(Vector2 end, float seconds);
    Vector2 PlaceOf(const Int3& tile) const;
    void ForMarks(const std::function<void(RectTransform& mark)>& call);
    void Set_Sibling(const Ref<RectTransform>& icon);
    void ShowPicture();

    struct Sign {
        Ref<RectTransform> Mark;
        Ref<Text> Name;
        Rect Area = {};
    };
    struct SignLook { // what decides where a sign and its name find room
        std::string Name;
        Rect Area;
        const RectTransform* Mark;
        bool operator==(const SignLook&) const = default;
    };
    Rect OnMap(const RectTransform& part) const;
    std::vector<Sign> SignsByRank() const;
    bool IsLaidOut(const std::vector<Sign>& signs, const std::vector<Rect>& covered, const Rect& view);
    std::vector<Rect> AreasOf(std::initializer_list<Ref<SceneObject>> parts) const;
    static bool PlaceName(const Sign& sign, const Rect& view, std::vector<Rect>& taken);
    void PlaceSigns(std::vector<Sign>& signs, std::vector<Rect>& taken);
    void FrameChosen(std::vector<Sign>& signs);

    void SetWarpList();
    void AddWarp(const _TextData_WarpInfo& warp, Dictionary<int, Ref<WarpList>>& areas); // an area, or a place in one
    void AddAreaIcon(const _TextData_WarpInfo& warp, WarpList& area);
    void AddPlace(const _TextData_WarpInfo& warp, WarpList& area);
    void TakeBackWarpList();
    void TakeBackIcons();
    void ShowInnerIcon(int warpId);
    void UnfoldArea(const Ref<WarpListItem>& listItem, bool keepsOpen); // and folds the others; again, it folds itself
    void LetGo();                                                       // nothing is chosen any longer
    void SetWarpCostAndBtn(int warpId, const Ref<RectTransform>& place);

    void SetPointPos();
    void KeepBossInView();
    void MemberPosInit();
    void AskForChaos();
    void HideChaos();
    void MarkKiller(uint32_t unique, const std::string& name, const Int3& tile);
    void CreateChaosPoint();

    void GetFavoritesWarpList();
    void SaveFavoritesWarpList();
    void UpdateFavoritesWarpList();

    std::vector<SignLook> laidOut; // as they were when they were last given their places
    GroupPicture picture;
    bool bSameCheck = false;    // what was just opened is listed already
    std::pair<int, int> listed; // the map and the group whose places are listed; 0 is no map
    bool isAskingForChaos = false;
    float elapsedTime = 0; // since the map began to move
    RunningRoutine MoveRoutine, ZoomRoutine;
    List<Ref<LocalMapShortcutIcon>> Lst_LocalMapShortcutIcon; // of the areas
    Ref<RectTransform> chosenMark;
    Ref<LocalMapShortcutIcon> Inner_ShortcutIcon; // of what is chosen in one
    std::optional<ObjectPool_PoolAlbe<LocalMapShortcutIcon>> _Pool_LocalMapShotIcon;
    std::optional<ObjectPool_PoolAlbe<::WarpListItem>> _Pool_WarpListItem;
    std::optional<ObjectPool_PoolAlbe<WarpList>> _Pool_WarpList;
};
