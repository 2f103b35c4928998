/*
 * Keeps the minimap's picture, marks, texts and buttons in step with the player's tile. News of a
 * new tile calls MiniMapUpdate, which runs EnterPlace first if the map or inner map differs from
 * the shown one, then updates the danger and slides the picture. Positions depend on the size of
 * the picture, so ShowRange, which changes it, also calls PlacePicture and ResetPartyMemberPos.
 * News of the party redraws the marks alone, and news of sieges the danger alone. The buttons for
 * warping and leaving put a question to the player first.
 */
#include "ui/maps/UICon_Minimap.h"

#include "engine/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/rules/RideRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/AskedPrice.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MapMarks.h"
#include "ui/maps/MiniMap.h"
#include "ui/maps/MiniMap_DirectNpcWarp.h"
#include "ui/maps/WarpQuestion.h"
#include "ui/older/castles/OlderSieges.h"
#include "world/FieldNews.h"
#include "world/PC.h"

COMPONENT(UICon_Minimap, Component,
          FIELDS(InnerContainer, miniMapCon, Mask, Image_MiniMap, VillageWarpObj, MiniMap_ButtonCon, DungeonUICon,
                 SpcialMapOutUICon, _Obj_ShowNpcListButton, _Obj_NpcList, Img_MapNameDeco, Text_MapName, Text_MapType,
                 Image_PartyMemberPoint, Template_NpcWarp, _Rect_NpcList, villageIdx),
          ACTIONS(WorldMapOpen, ClickWarpVillage, ClickNpcList, ClickTimeDungeonOut, ClickSpcialMapOut))

static void MarkParty() {
    if (const auto map = OnScreen(&BaseScreenUI::_UICon_Minimap)) map->ResetPartyMemberPos();
}
// The array only gives these subscriptions a place to run, once, when the statics are initialised.
// Each handler looks the minimap up anew, so news that comes while none is on the screen has no
// effect.
static const int minimapFollows[] = {
    FieldNews::OwnTileChanged.Add([](const Int3& tile) {
        if (const auto map = OnScreen(&BaseScreenUI::_UICon_Minimap)) map->MiniMapUpdate(tile.X, tile.Y);
    }),
    FieldNews::PartyChanged.Add(MarkParty),
    FieldNews::PartyMoved.Add(MarkParty),
    FieldNews::PartyMemberMoved.Add([](uint32_t unique) {
        if (const auto map = OnScreen(&BaseScreenUI::_UICon_Minimap)) map->PartyMemberMove(unique);
    }),
};

// Constant initialisation makes this ready before any dynamic initialiser runs, so static
// subscriptions in other files can add to it in whatever order they come.
constinit Handlers<> UICon_Minimap::DangerChanged;

void UICon_Minimap::Created() {
    for (const Ref<RectTransform>& point : Image_PartyMemberPoint) ShowPart(point, false);
    // Measured before ShowRange first changes the size. Later sizes are computed from this one, so
    // they don't build up on each other.
    if (Image_MiniMap) pictureSize = Image_MiniMap->MeasuredSize();
}

// --- Following the player

void UICon_Minimap::EnterPlace(const MapInfo& map, int number) {
    const InnerMapInfo& place = map.InnerMapInfo_[number];
    // Both numbers are set first, because the steps below read them: SetNpcList for the rows,
    // ShowPlace for the name and IsOnPicture for the marks.
    CurMapIndex = Game().MyMapIndex;
    CurMapNum = number;
    ShowPicture(map, place.i_Group);
    ShowWaysOut(map);
    const bool hasPeople = SetNpcList();
    ShowPart(_Obj_ShowNpcListButton, hasPeople);
    // Closing goes through ShowNpcList, which also brings back the buttons that the open list had
    // replaced.
    if (!hasPeople && IsShown(_Obj_NpcList)) ShowNpcList(false);
    ShowPlace(map, place);
    CheckEscapeButton(place);
}

void UICon_Minimap::MiniMapUpdate(int PosX, int PosY) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    const int number = Game().MyMapNum;
    // The shown numbers start at -1, so the first update enters the place as well.
    if (CurMapIndex != Game().MyMapIndex || CurMapNum != number) EnterPlace(*map, number);
    ShowDanger();
    own = {PosX, PosY};
    // EnterPlace may have placed the picture already, but with the previous tile. It has to be
    // placed again now that own is set.
    PlacePicture();
}

void UICon_Minimap::PlacePicture() {
    if (!miniMapCon || !Image_MiniMap) return;
    // The picture is moved so that the player's tile lies in the middle. With a container of 200
    // by 200 and a mask offset of (10, 10), the middle is (90, 90); a tile at (300, 150) of the
    // picture then puts the picture at (-210, -60).
    const Vector2 middle = miniMapCon->MeasuredSize() * 0.5f - (Mask ? Mask->OffsetMin() : Vector2());
    Image_MiniMap->SetAnchoredPosition(middle - picture.PlaceOf(own, Image_MiniMap->MeasuredSize()));
}

void UICon_Minimap::ShowRange() {
    if (!miniMapCon || !Image_MiniMap) return;
    Vector2 size = pictureSize;
    // When the number of tiles is 0 or less, the size from the layout is used.
    if (const int tiles = MiniMap::ShownTiles(); tiles > 0) {
        // Tiles are drawn as diamonds, standing on a corner. So a tile is twice as wide as the step between two
        // neighbours.
        const float tile = 2 * (picture.PlaceOf(1, 0, {1, 1}).X - picture.PlaceOf(0, 0, {1, 1}).X);
        const float width = miniMapCon->MeasuredSize().X / (static_cast<float>(tiles) * tile);
        size = {width, width * pictureSize.Y / pictureSize.X};
    }
    Image_MiniMap->SetMeasuredSize(size);
    // The picture's offset and the marks are both computed from its measured size, so they follow
    // after the size is set.
    PlacePicture();
    ResetPartyMemberPos();
}

void UICon_Minimap::ShowPicture(const MapInfo& map, int group) {
    const std::string name = map.GetMapImage(true, group);
    // An empty name leaves the former image as it is. A name without a sprite makes the image
    // transparent instead.
    if (Ref<Image> image = Image_MiniMap ? Image_MiniMap->GetComponent<Image>() : nullptr; image && !name.empty()) {
        const std::shared_ptr<Sprite> sprite = MapPicture::Find(name);
        image->SetSprite(sprite);
        image->SetColor(sprite ? Color::White : Color::Clear);
    }
    // Set before ShowRange, which uses it to find the width of a tile and the place of the player.
    picture = GroupPicture(map, group);
    ShowRange();
}

void UICon_Minimap::ShowWaysOut(const MapInfo& map) {
    // At most one of the two buttons is shown, and for other kinds of exit neither is.
    const MapExit exit = BSUI_DugeonInfo::ExitOf(map.MapType);
    ShowPart(DungeonUICon, exit == MapExit::Dungeon || exit == MapExit::TimedDungeon);
    ShowPart(SpcialMapOutUICon, exit == MapExit::Alliance);
}

// Shows the name of an inner map, and the buttons that its rules allow.
void UICon_Minimap::ShowPlace(const MapInfo& map, const InnerMapInfo& place) {
    WriteText(Text_MapName, place.GetMapName(map.Index, CurMapNum));
    ShowWayHome(place._bCanWarp && map.MapType != enum_MapType::CastleMap);
    ResetPartyMemberPos();
}
// If the button to the village is hidden, the other button is wider and has a text.
void UICon_Minimap::ShowWayHome(bool leadsHome) {
    ShowPart(VillageWarpObj, leadsHome);
    ShowPart(Object().FindBelow("Button_TellPlace"), leadsHome);
    ShowPart(Object().FindBelow("Button_TellPlace_Wide"), !leadsHome);
}

// Some tiles are safe, even on dangerous ground and during a war.
enum_PVP UICon_Minimap::GroundHere() {
    if (IsOnSafeTile()) return enum_PVP::SafeGround;
    // On a castle map, either a running siege or a castle index other than 0 counts as war. A
    // fight for a point counts without regard to the castle map. Only when none of these holds
    // does the usual ground of the place decide.
    const bool isAtWar = IsOnCastleMap() && (Game().Base_SiegeState == Siege_State::Ing || Game().iNowCastleIndex != 0);
    return isAtWar || IsInFightForPoint() ? enum_PVP::DisputeGround : CurrentGround();
}
// A siege can change the ground while the player stands still, when no news of a tile would come.
static const bool dangerFollowsSieges = News::Hears(Refresh::Sieges, [] {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->_UICon_Minimap) screen->_UICon_Minimap->ShowDanger();
});
void UICon_Minimap::ShowDanger() {
    if (!CurrentInnerMap()) return;
    const enum_PVP ground = GroundHere();
    // shownDanger is empty at first, so the first call gets past this and writes the texts.
    if (ground == shownDanger) return;
    // Stored before the news goes out, so a handler that calls ShowDanger again returns at once
    // while the ground is the same.
    shownDanger = ground;
    DangerChanged.Fire();
    WriteText(Text_MapType, NameOf(ground));
    if (Text_MapType) Text_MapType->SetColor(ColourOf(ground));
    if (Img_MapNameDeco && Text_MapType) Img_MapNameDeco->SetColor(ColourOf(ground));
}

std::string UICon_Minimap::NameOf(enum_PVP ground) {
    switch (ground) {
    case enum_PVP::SafeGround: return Words("UICon_Minimap.MiniMapUpdate.350.41");
    case enum_PVP::NormalGround: return Words("UICon_Minimap.MiniMapUpdate.356.41");
    case enum_PVP::DangerGround: return Words("UICon_Minimap.MiniMapUpdate.362.41");
    default: return Words("UI.MINIMAP.SAFETY.LEVEL.4");
    }
}
Color UICon_Minimap::ColourOf(enum_PVP ground) {
    constexpr Color LightBlue{0, 0.69f, 1, 1}, Orange{1, 0.5f, 0, 1};
    // The kinds that are neither safe nor normal share red, so dangerous and disputed ground
    // differ only in their names.
    if (ground == enum_PVP::SafeGround) return LightBlue;
    return ground == enum_PVP::NormalGround ? Orange : Color::Red;
}

void UICon_Minimap::CheckEscapeButton(const InnerMapInfo& place) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!place._b_CanEscapeButton || !screen || !screen->Queste_TimeLimit) return;
    Quest_TimeLimit& panel = *screen->Queste_TimeLimit;
    // The panel belongs to the main screen. If its button is shown already, its text and listener
    // are left as they are.
    if (IsShown(panel._Obj_Button)) return;
    const std::string name = Words("UI.MINIMAP.DUNGEON.GIVE.UP");
    // The name is captured by value, as the listener runs on a later press, when this function has
    // returned.
    panel.AddButtonLisner("MiniMap", [name] {
        LeavingFor::AskWhether({.Content = Words("UI.MINIMAP.DUNGEON.GIVE.UP.MSG"), .Title = name}, OnYes([] {
                                   Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_ESCAPE), 0);
                               }));
    });
    panel.SetButton(name, "");
}

bool UICon_Minimap::CheckMinimapUseable() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // Has also covers the time before the first update, when CurMapNum is still -1.
    return map && map->InnerMapInfo_.Has(CurMapNum) &&
           map->InnerMapInfo_[CurMapNum].MiniMapUse != enum_MiniMapUse::Close;
}

// --- The world map

bool UICon_Minimap::WarpAbleCheck() {
    const InnerMapInfo* place = CurrentInnerMap();
    return place && place->MiniMapUse == enum_MiniMapUse::Clickable;
}
// Where the minimap is NonClickable, the world map is asked, too: it says itself why it doesn't open.
static bool HasWorldMap() {
    const int here = Game().MyMapIndex;
    // These two maps have a world map whatever the rules of the inner map say.
    if (here == KnownMap::WithWorldMap || here == KnownMap::AlsoWithWorldMap) return true;
    const InnerMapInfo* place = CurrentInnerMap();
    return UICon_Minimap::WarpAbleCheck() || (place && place->MiniMapUse == enum_MiniMapUse::NonClickable);
}
void UICon_Minimap::WorldMapOpen() {
    if (Game().OpenSiegeInPlaceOfMap()) return;
    if (!HasWorldMap()) return ToastWords("SYSTEM.WORLDMAP.CANT");
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ReceiveUIOpen(ToInt(enum_UICon::UICon_WorldMap));
}

// --- Warps to people and to the village

void UICon_Minimap::ClickNpcList() {
    ShowNpcList(!IsShown(_Obj_NpcList));
}
void UICon_Minimap::ShowNpcList(bool on) {
    ShowPart(_Obj_NpcList, on);
    // The buttons give way while the list is open. When it closes, they return only where the
    // world map can be asked for.
    ShowPart(MiniMap_ButtonCon, !on && HasWorldMap());
}
bool UICon_Minimap::SetNpcList() {
    if (!Template_NpcWarp) return false;
    // The pool is made on first use, because the template isn't known yet when the minimap is
    // constructed.
    if (!Pool_NpcWarpList) Pool_NpcWarpList.emplace(Template_NpcWarp);
    // All rows go back to the pool before new ones are taken, so those of the former map are used
    // again. Taking them from the end means no remaining row has to move.
    while (!List_NpcDirectWarpList.Empty()) {
        Pool_NpcWarpList->PoolItem(List_NpcDirectWarpList.Last());
        List_NpcDirectWarpList.RemoveAt(List_NpcDirectWarpList.Count() - 1);
    }
    for (const _TextData_WarpInfo* warp :
         TextDataHolder::GetTextData_WarpInfo().GetTextDatas(CurMapIndex, {enum_WarpType::Npc})) {
        if (!warp->_bIsShow_On_Ui) continue;
        const Ref<MiniMap_DirectNpcWarp> row = Pool_NpcWarpList->GetItem();
        row->Show(*warp);
        row->Object().SetParent(Template_NpcWarp->Object().Parent(), Keep::Local);
        // A reused row may still stand anywhere among its siblings. Moving each to the end in turn
        // gives the rows the order in which the table returned them.
        row->Object().SetAsLastSibling();
        List_NpcDirectWarpList.Add(row);
    }
    if (_Rect_NpcList) _Rect_NpcList->RebuildNow();
    return !List_NpcDirectWarpList.Empty();
}
void UICon_Minimap::ClickWarpVillage() {
    const _TextData_WarpInfo* village = TextDataHolder::GetTextData_WarpInfo().Find(villageIdx);
    // An index that the table doesn't have ends here without a message.
    if (!village) return;
    if (!Game().MayWarp(villageIdx)) return;
    AskedPrice price = WarpQuestion::PriceInCoins(*village);
    price.Warp = WarpOf::Player;
    WarpQuestion::AskInCoins(*village, price);
}

// --- The party

void UICon_Minimap::ResetPartyMemberPos() {
    MarkMap(Image_PartyMemberPoint, [this](int map, const Int3& tile) -> std::optional<Vector2> {
        // A member gets no place if he is on another map, or on a part of this map that the shown
        // picture doesn't cover.
        if (!Image_MiniMap || map != Game().MyMapIndex || !IsOnPicture(tile)) return {};
        return picture.PlaceOf(tile, Image_MiniMap->MeasuredSize());
    });
    // Comes after the marks have been placed, as whether names collide depends on the new
    // positions.
    NameMarksApart(Image_PartyMemberPoint);
}
void UICon_Minimap::PartyMemberMove(uint32_t unique) {
    // One member's step redraws all the marks, since it can cover or free the name of another.
    if (Game().dicPartyMember.Contains(unique)) ResetPartyMemberPos();
}
// All inner maps of a group share one picture.
bool UICon_Minimap::IsOnPicture(const Int3& tile) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return true;
    constexpr int NoGroup = -1;
    const auto groupOf = [&](int number) {
        return map->InnerMapInfo_.Has(number) ? map->InnerMapInfo_[number].i_Group : NoGroup;
    };
    const int shown = groupOf(CurMapNum);
    // If inner maps 2 and 3 are in group 1 and map 5 is in group 2, a player in 2 sees members in
    // 3 but not those in 5. The test for NoGroup comes first, because two unknown numbers would
    // otherwise count as the same group.
    return shown != NoGroup && groupOf(MiniMap::GetMyMapNum(tile.X, tile.Y, ToInt(map->MapSize))) == shown;
}

bool UICon_Minimap::ClickRideableCheck() {
    if (!CurrentMap()) return false;
    // An empty reason means that he can ride.
    const std::string why = WhyNotRide();
    if (!why.empty()) GameScreen::Toast(why);
    return why.empty();
}

// --- Leaving dungeons that have a time limit, and maps of an alliance

void UICon_Minimap::ClickTimeDungeonOut() {
    const auto answer = [this] {
        // Read when the player answers, not when he is asked, so a limit that began while the
        // question was open still counts.
        if (Game().m_LogoutLimit > 0)
            ToastWords("SYSTEM.SPECIAL_DUNGEON.MESSAGE.CANT_MOVE_BY_FIGHT");
        else
            TimeDungeonOut();
    };
    const char* question = IsOnCastleMap() ? "UI.SPECIAL_MAP.OUT_CONFIRM" : "SYSTEM.SPECIAL_DUNGEON.LEAVE";
    LeavingFor::AskWhether({.Content = Words(question)}, {this, OnYes(answer)});
}
void UICon_Minimap::TimeDungeonOut() {
    // Checked here and not with the question, so it also holds for callers that leave directly.
    // Without a main screen the check is skipped.
    if (const Ref<BaseScreenUI> screen = MainScreen(); screen && !screen->CheckPkCool())
        return ToastWords("SYSTEM.SPECIAL_DUNGEON.MESSAGE.CANT_MOVE_BY_PK");
    Game().networkMain->DungeonOut();
}
// There are no such maps at present, and no request that leaves one, so the answer has no effect.
void UICon_Minimap::ClickSpcialMapOut() {
    LeavingFor::AskWhether({.Content = Words("SYSTEM.ALLIANCE_MAP.LEAVE")}, nullptr);
}
