/*
 * Runs the small map in the corner: it moves the picture under the player, names the place and its
 * danger, marks party members, and offers the ways out of special maps. MiniMapUpdate is the
 * centre: it compares the player's map and place with those last shown, and redraws only what has
 * changed. A new map brings new ground and a new check of the exits; a new place brings its name,
 * danger and marks, and may make the player dismount. Enabled repeats the checks that could have
 * gone stale while the panel was hidden.
 */
#include "ui/older/maps/MiniMapContainer.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/PlaceRules.h"
#include "game/rules/RideRules.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/FieldActions.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/maps/OlderMaps.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MiniMapContainer, Component,
          FIELDS(InnerContainer, Image_MiniMap, Button_Hide, DungeonUICon, SpcialMapOutUICon, Text_MapName,
                 Text_MapType, Text_RemainT, Image_PartyMemberPoint),
          ACTIONS(ClickHide, WorldMapOpen, ClickTimeDungeonOut, ClickSpcialMapOut, DungeonTimeProcess))

static constexpr float PlayerHeight = 100; // how far above the panel's lower edge the player stands

void MiniMapContainer::Created() {
    // MiniMapUpdate needs this scale to turn a place on the picture into a distance on the panel.
    fScale = Image_MiniMap->Object().LocalScale().X;
    InnerContainer->SetMeasuredSize({250, 200});
    MiniMapOnOff(true);
}
void MiniMapContainer::Enabled() {
    const Ref<PC> own = OwnCharacter();
    // Without a character there is no position to show.
    if (!own) return;
    MiniMapUpdate(own->finaltilexy.X, own->finaltilexy.Y);
    MapTypeCheck();
    ResetPartyMemberPos();
    ShowDanger(); // the danger may have changed while the minimap was hidden
}

// --- Following the player

void MiniMapContainer::MiniMapUpdate(int PosX, int PosY) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // Leaves before CurMapIndex and CurMapNum are stored, so the next call still sees the change
    // of map.
    if (!map) return;
    // Two degrees of change: another map always counts as another place, but a place can also
    // change within the same map, and then the ground needn't be drawn again.
    const bool isOtherMap = CurMapIndex != Game().MyMapIndex;
    const bool isOtherPlace = isOtherMap || CurMapNum != Game().MyMapNum;
    // Stored only after the comparison above, but before ShowPlace, which reads CurMapNum.
    CurMapIndex = Game().MyMapIndex;
    CurMapNum = Game().MyMapNum;
    if (isOtherMap) {
        Image_MiniMap->SetMeasuredSize(OlderMaps::Size);
        OlderMaps::ShowGround(Image_MiniMap, *map);
        MapTypeCheck();
    }
    if (isOtherPlace) {
        ShowPlace(*map);
        GetOffWhereRidingIsForbidden();
    }
    // The picture moves against the player, who stays still on the panel. If PlaceOf gives (300,
    // 200) and the scale is 0.5, the picture goes to (0, 100) - (150, 100) = (-150, 0), which
    // brings the player's spot to (0, 100).
    Image_MiniMap->SetAnchoredPosition(Vector2(0, PlayerHeight) - OlderMaps::PlaceOf(PosX, PosY) * fScale);
}

void MiniMapContainer::ShowPlace(const MapInfo& map) {
    if (!map.InnerMapInfo_.Has(CurMapNum)) return;
    const InnerMapInfo& place = map.InnerMapInfo_[CurMapNum];
    Text_MapName->SetText(place.GetMapName(map.Index, CurMapNum));
    ShowDanger();
    // Overrides what the player chose with ClickHide: each new place slides the minimap in, or
    // aside if its use is Close.
    MiniMapOnOff(place.MiniMapUse != enum_MiniMapUse::Close);
    ResetPartyMemberPos();
}
// Also sets the warning in the main window, which is shown only on ground that isn't safe and
// while this panel is itself visible. The main window may not exist yet, hence the checks.
void MiniMapContainer::ShowDanger() {
    const enum_PVP ground = UICon_Minimap::GroundHere();
    Text_MapType->SetText(UICon_Minimap::NameOf(ground));
    Text_MapType->SetColor(UICon_Minimap::ColourOf(ground));
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (root && root->MainUIContainer_)
        ShowPart(root->MainUIContainer_->Text_PKMap, ground != enum_PVP::SafeGround && Object().ActiveInHierarchy());
}
void MiniMapContainer::ResetPartyMemberPos() {
    // Accepts a mark only on the player's own map and in the same numbered part of it, since one
    // map can hold several places.
    OlderMaps::ShowMarks(Image_PartyMemberPoint, [](int map, const Int3& tile) {
        const std::shared_ptr<MapInfo> own = CurrentMap();
        return own && map == Game().MyMapIndex && own->NumberAt(tile) == Game().MyMapNum;
    });
}

// --- Sliding the minimap in and out, and the world map

void MiniMapContainer::MiniMapOnOff(bool in) {
    constexpr float Aside = 280; // off the screen, except for the button
    bOpen = in;
    InnerContainer->SetAnchoredPosition({in ? 0 : Aside, 0});
    Button_Hide->SetLocalRotation(Quaternion::Euler(0, 0, in ? 0.f : 180.f));
}
void MiniMapContainer::ClickHide() {
    const InnerMapInfo* place = CurrentInnerMap();
    if (!place) return;
    // ShowPlace slides the minimap aside only for Close, so in a Tutorial place it stays open and
    // this refusal keeps the player from hiding it.
    if (place->MiniMapUse == enum_MiniMapUse::Close || place->MiniMapUse == enum_MiniMapUse::Tutorial)
        return ToastWords("SYSTEM.MININAP.CANT");
    MiniMapOnOff(!bOpen);
}
bool MiniMapContainer::WarpAbleCheck() {
    return UICon_Minimap::WarpAbleCheck();
}
void MiniMapContainer::WorldMapOpen() {
    if (!WarpAbleCheck()) return ToastWords("SYSTEM.WORLDMAP.CANT");
    // Must come before Show, or it would close the world map again.
    Game().PlayUIManager_->AllUIOff();
    Game().PlayUIManager_->Show(Game().PlayUIManager_->WorldMpaUIContainer_);
}

// --- Riding

bool MiniMapContainer::ClickRideableCheck() {
    // Not a silent test: it also tells the player the reason. An empty reason means that riding is
    // allowed; without a known place the answer is no, and nothing is said.
    const InnerMapInfo* place = CurrentInnerMap();
    if (!place) return false;
    const std::string why = MountTabletRow() ? WhyNotRide(place) : Words("SYSTEM.MAPAE.EQUIP_ERROR");
    if (!why.empty()) GameScreen::Toast(why);
    return why.empty();
}
void MiniMapContainer::GetOffWhereRidingIsForbidden() {
    const Ref<PC> own = OwnCharacter();
    // The check comes last because it shows a message, which only a player who is riding should
    // see.
    if (own && own->IsHorse() && !ClickRideableCheck()) Game().networkMain->SendRide(RideOrder::GetOff);
}

// --- Leaving special maps. When the time is over, the dungeon's panel leaves by itself

void MiniMapContainer::MapTypeCheck() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    const MapExit exit = BSUI_DugeonInfo::ExitOf(map->MapType);
    const bool isTimed = exit == MapExit::TimedDungeon;
    ShowPart(DungeonUICon, isTimed || exit == MapExit::Dungeon);
    ShowPart(SpcialMapOutUICon, exit == MapExit::Alliance);
    // This method runs again on each new map and each time the panel is enabled, so the old repeat
    // is ended first; otherwise several could run at once, or one go on outside a timed dungeon.
    CancelDelayed("DungeonTimeProcess");
    if (!isTimed) return ShowTimeBox(false);
    Repeat("DungeonTimeProcess", 1, 1);
    // Writes the time at once, without waiting for the first repeat.
    DungeonTimeProcess();
}
void MiniMapContainer::ShowTimeBox(bool on) {
    ShowPart(Text_RemainT->Object().Parent()->Parent(), on); // the whole box around the text
}
void MiniMapContainer::DungeonTimeProcess() {
    const uint32_t end = EndOfPlace(enum_MapType::SpecialDungeon);
    // An end of 0 means that no end is known: the box is hidden and its text emptied, while the
    // repeat goes on and shows the box as soon as there is an end.
    ShowTimeBox(end != 0);
    if (end == 0) return Text_RemainT->SetText("");
    constexpr int64_t Minute = 60;
    const int64_t left = CountDown::SecondsUntil(end);
    // With 90 seconds left, the text is the label with the time in words below it; at exactly 0 it
    // says that the time is over.
    CountDown::Write(Text_RemainT, left,
                     left == 0 ? Words("UI.SPECIAL_DUNGEON.TIME_OUT")
                               : Words("UI.BASIC.LIMITED_TIME") + "\n" + TimeLeftText(left, TimeForm::InWords),
                     Minute);
}
void MiniMapContainer::ClickTimeDungeonOut() {
    // The castle map only changes the wording of the question; the same request is sent for both,
    // and only if the player agrees.
    OlderQuestion(Words(IsOnCastleMap() ? "UI.SPECIAL_MAP.OUT_CONFIRM" : "UI.DUNGEON.OUT.MSG.1"), [](bool confirm) {
        if (confirm) Game().networkMain->DungeonOut();
    });
}
void MiniMapContainer::ClickSpcialMapOut() {
    OlderQuestion(Words("UI.SPECIAL_MAP.OUT_CONFIRM"), [](bool) {}); // there are no such maps yet
}
