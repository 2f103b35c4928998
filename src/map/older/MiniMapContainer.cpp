/*
 * Keeps the minimap in step with the player. MiniMapUpdate gets each new position: it calls
 * ShowMap when the map has changed and ShowPlace when the player enters another inner map, then
 * slides the picture below the player's fixed spot. CurMapIndex and CurMapNum hold what is shown,
 * so that the costly parts run only on a change. ShowPlace also updates music, light, riding and
 * the points of the party. Separate from this, a timer that runs once a second counts down in
 * timed dungeons and leaves them at the end.
 */
#include "map/older/MiniMapContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Social.h"
#include "handlers/NetworkProcess.h"
#include "map/MapContainer.h"
#include "map/MapInfo.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "map/UICon_Minimap.h"
#include "map/older/WorldMpaUIContainer.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/WaitAndFadeInOut_CanvasGroup.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// clang-format off
COMPONENT(MiniMapContainer, Component,
    FIELDS(InnerContainer, Image_MiniMap, Button_Hide, DungeonUICon, SpcialMapOutUICon, Text_MapName, Text_MapType,
        Text_RemainT, Image_PartyMemberPoint),
    ACTIONS(ClickHide, Tutorial, WorldMapOpen, ClickTimeDungeonOut, ClickSpcialMapOut, TimeDungeonOut,
        DungeonTimeProcess))
// clang-format on

namespace {
constexpr int InnerMapSide = 128, ExileMap = 103, MapWithoutShop = 304;
constexpr float PlayerHeight = 100; // of the panel, where the player stands
const Color Red(1, 0, 0, 1);

std::string TextOf(const char* key) {
    return GameMain::GetTranslationFile(key);
}
MainUIContainer* MainScreen() {
    // Null while either part of the interface is missing, so callers check it.
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    return root && root->MainUIContainer_ ? &*root->MainUIContainer_ : nullptr;
}
// Tiles lie on the picture with the first one at the bottom, x to the right and y to the left.
} // namespace

Vector2 OlderMapPlace(int x, int y) {
    // Tile (10, 4) lies at (12, 14). For tiles from 0 to 511 the results stay within -1022 to 1022
    // and 0 to 1022, which fits the 2048 by 1024 picture that ShowMap sets.
    return {static_cast<float>(2 * (x - y)), static_cast<float>(x + y)};
}

void MiniMapContainer::Created() {
    for (const Ref<SceneObject>& point : Image_PartyMemberPoint) ShowPart(point, false);
    // The scale comes from the layout, and MiniMapUpdate needs it to turn places on the picture
    // into distances on the panel.
    if (Image_MiniMap) fScale = Image_MiniMap->Object().LocalScale().X;
    if (InnerContainer) InnerContainer->SetSize({250, 200});
    MiniMapOnOff(true);
}

// --- Following the player

void MiniMapContainer::MiniMapUpdate(int PosX, int PosY, bool bQuestWarp) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    // ShowMap must come before the check of the inner map below: it resets CurMapNum, so ShowPlace
    // runs on a new map even if the number is the same as before. A quest warp forces both.
    if (bQuestWarp || CurMapIndex != Game().MyMapIndex) ShowMap(*map);
    const int number = GameMain::GetMapNumber(PosX, PosY, InnerMapSide);
    // For a number that the map doesn't have, the last place stays shown, and the next update
    // tries again.
    if (number != CurMapNum && map->InnerMapInfo_.Has(number)) ShowPlace(*map, number, bQuestWarp);
    if (Image_MiniMap)
        Image_MiniMap->SetAnchoredPosition(Vector2(0, PlayerHeight) - OlderMapPlace(PosX, PosY) * fScale);
}

void MiniMapContainer::ShowMap(const MapInfo& map) {
    CurMapIndex = Game().MyMapIndex;
    // No place has this number, so the next check in MiniMapUpdate sees a change.
    CurMapNum = -1;
    if (MainUIContainer* screen = MainScreen()) {
        const bool isCastle = map.MapType == enum_MapType::CastleMap;
        screen->SetButton_ExileMap(CurMapIndex == ExileMap);
        if (isCastle && GameMain::GetOut_InBits(Game().uSettings[2], 0xF, 28) == 1) {
            if (screen->Image_Pk_Cool) screen->Image_Pk_Cool->SetFillAmount(0);
            screen->ClickPkMode();
        }
        ShowPart(screen->Button_PkMode, !isCastle);
        // The button is hidden only if the map is a castle map and also MapWithoutShop; other
        // castle maps keep it.
        ShowPart(screen->Button_Cash, !isCastle || CurMapIndex != MapWithoutShop);
    }
    if (Image_MiniMap) {
        Image_MiniMap->SetSize({2048, 1024});
        // The index is padded to four digits: map 7 uses Mini_Map_0007.
        if (const Ref<Image> image = Image_MiniMap->GetComponent<Image>())
            image->SetSprite(
                UIManager::instance->GetSprite(fmt::format("Mini_Map_{:04}", CurMapIndex), AtlasType::MapAtlas));
    }
    MapTypeCheck();
}

void MiniMapContainer::ShowPlace(const MapInfo& map, int number, bool bQuestWarp) {
    static const Color colors[] = {{0, 0.69f, 1, 1}, {1, 0.5f, 0, 1}, Red, Red};
    const InnerMapInfo& place = map.InnerMapInfo_[number];
    GameMain& game = Game();
    // Both are set before the rest, because PartyMemberMove, called at the end, compares each
    // member's place with MyMapNum.
    game.MyMapNum = CurMapNum = number;
    const std::string name = place.GetMapName(map.Index, number);
    WriteText(Text_MapName, name);
    // Clamped because it is an index into the four colours. The texts count from 1: a danger of 2
    // shows the text of level 3, in red.
    const int danger = std::clamp(ToInt(place.PVP), 0, 3);
    WriteText(Text_MapType, TextOf(fmt::format("UI.MINIMAP.SAFETY.LEVEL.{}", danger + 1).c_str()));
    if (Text_MapType) Text_MapType->SetColor(colors[danger]);

    if (place.MiniMapUse == enum_MiniMapUse::Close) {
        bOpen2 = bOpen;
        MiniMapOnOff(false);
    } else {
        MiniMapOnOff(bOpen2);
    }
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    // Someone who rides into a place that asks for a better tablet has to dismount, and is told
    // why.
    if (own && own->standType == PCStandType::Horse && !CanRide()) {
        game.networkProcess->SendRide(0);
        TellCantRide();
    }
    if (MainUIContainer* screen = MainScreen()) {
        ShowPart(screen->Text_PKMap, danger != 0);
        ShowPart(screen->Text_QuestMove, bQuestWarp);
        const Ref<WaitAndFadeInOut_CanvasGroup>& banner = screen->Text_MapName;
        // The banner fades in only for a new name, so it isn't repeated between inner maps that
        // share one, or after a quest warp within the same place.
        if (banner && banner->_MapNameText && banner->_MapNameText->GetText() != name) {
            banner->_MapNameText->SetText(name);
            banner->Object().SetActive(true);
            banner->StartFadeInOut();
        }
    }
    game.BGMProcess(place.AudioClipName, false);
    if (game._MapContainer && game._MapContainer->_MapInfoControl)
        game._MapContainer->_MapInfoControl->MapLightSet(number);
    // The points depend on the inner map, so they are all worked out again.
    ResetPartyMemberPos();
}

// --- The party

void MiniMapContainer::ResetPartyMemberPos() {
    // All points go first, as someone who has left the party is no longer in the dictionary and
    // would keep theirs.
    for (const Ref<SceneObject>& point : Image_PartyMemberPoint) ShowPart(point, false);
    for (uint32_t unique : Game().dicPartyMember.Keys()) PartyMemberMove(unique);
}
void MiniMapContainer::PartyMemberMove(uint32_t unique) {
    const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
    // MemberNum counts from 1 and the points from 0, so member 3 has point 2. A number without a
    // point is ignored, and so is the player, who has no point of their own here.
    if (!member || unique == Game().PlayData_->_CharUnique || !Image_PartyMemberPoint.Has(member->MemberNum - 1))
        return;
    const Ref<SceneObject>& point = Image_PartyMemberPoint[member->MemberNum - 1];
    // Both the map and the inner map must match; members elsewhere are hidden.
    const bool isNear = member->MapID == Game().MyMapIndex && member->MapNum == Game().MyMapNum;
    ShowPart(point, isNear);
    if (!isNear || !point) return;
    WriteText(point->GetComponentInChildren<Text>(true), PlayerText(member->name));
    // Unlike in MiniMapUpdate, fScale isn't applied: this is a place in the picture's own units.
    point->Rectangle()->SetAnchoredPosition(OlderMapPlace(member->PosX, member->PosY));
}

// --- Opening it, and the world map

void MiniMapContainer::MiniMapOnOff(bool open) {
    bOpen = open;
    // Closing moves the panel 280 to the side, which is more than the width of 250 set in Created.
    // The button turns half round to point the other way.
    if (InnerContainer) InnerContainer->SetAnchoredPosition({open ? 0.f : 280.f, 0});
    if (Button_Hide) Button_Hide->SetLocalRotation(Quaternion::Euler(0, 0, open ? 0.f : 180.f));
}
void MiniMapContainer::Tutorial() {
    MiniMapOnOff(true);
}
void MiniMapContainer::ClickHide() {
    const InnerMapInfo* place = CurrentInnerMap();
    if (!place) return;
    // In these places the player can't change the panel and only gets a message. Tutorial and
    // ShowPlace call MiniMapOnOff directly and so aren't held back by this.
    if (place->MiniMapUse == enum_MiniMapUse::Close || place->MiniMapUse == enum_MiniMapUse::Tutorial)
        SimpleAlarmManager::Toast(TextOf("SYSTEM.MININAP.CANT"));
    else
        MiniMapOnOff(!bOpen);
}
bool MiniMapContainer::WarpAbleCheck(bool bMainQuest) {
    return UICon_Minimap::WarpAbleCheck(bMainQuest);
}
void MiniMapContainer::WorldMapOpen() {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (!WarpAbleCheck(false)) return SimpleAlarmManager::Toast(TextOf("SYSTEM.WORLDMAP.CANT"));
    if (!root || !root->WorldMpaUIContainer_) return;
    root->WorldMpaUIContainer_->Object().SetActive(true);
    root->WorldMpaUIContainer_->Open();
}

// --- Riding. Each place asks for a tablet of some grade.

static const ItemLiveData_New* Tablet() {
    // Null without the interface or when the inventory has no such item. The pointer doesn't own
    // the item, so it mustn't be kept beyond the moment.
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    return root ? Game().inventoryItems_New.Get(root->GetMapeUID()).get() : nullptr;
}
bool MiniMapContainer::CanRide() const {
    const InnerMapInfo* place = CurrentInnerMap();
    const ItemLiveData_New* tablet = Tablet();
    const _TextData_ItemInfo_New* row = tablet ? TextDataHolder::GetTextData_ItemInfo().Find(tablet->index) : nullptr;
    // The item's rank must reach the number of the place's grade: where 3 is asked for, 3 is
    // enough and 2 is not. A missing place, tablet or table row means no.
    return place && row && row->iItem_ItemRank >= ToInt(place->Rideable);
}
void MiniMapContainer::TellCantRide() const {
    const InnerMapInfo* place = CurrentInnerMap();
    if (!place) return;
    const std::string grade = TextData_ItemInfo::GetRankText(ToInt(place->Rideable));
    // Where riding is ruled out altogether there is no grade to name. Otherwise the grade takes
    // the place of the "$" in the text.
    SimpleAlarmManager::Toast(place->Rideable == enum_Ride::None
                                  ? TextOf("SYSTEM.CANT.RIDING")
                                  : ReplaceAll(TextOf("SYSTEM.RIDING.LIMIT_GRADE.VALU"), "$", grade));
}
bool MiniMapContainer::ClickRideableCheck() {
    if (!CurrentMap()) return false;
    if (CanRide()) return true;
    // With a tablet the place is the reason, so its demand is shown; without one the player is
    // told to equip it.
    if (Tablet())
        TellCantRide();
    else
        SimpleAlarmManager::Toast(TextOf("SYSTEM.MAPAE.EQUIP_ERROR"));
    return false;
}

// --- Leaving special maps

void MiniMapContainer::MapTypeCheck() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    const bool isTimed = map->MapType == enum_MapType::SpecialDungeon;
    ShowPart(DungeonUICon, isTimed);
    ShowPart(SpcialMapOutUICon, map->MapType == enum_MapType::AllianceMap);
    // A countdown from the last map ends here, before the return for maps without a time limit. It
    // also keeps a second timer from starting when a timed map is shown again.
    CancelDelayed("DungeonTimeProcess");
    if (!isTimed) return;
    // The string names the method, so the two must be renamed together. The first repeat comes
    // after a second, hence the direct call below, which fills in the text at once.
    Repeat("DungeonTimeProcess", 1, 1);
    DungeonTimeProcess();
}
void MiniMapContainer::DungeonTimeProcess() {
    const uint32_t now = Game().GetTImestampNowRealTime(), end = Game().dungeonEndTimeStamp;
    // Checked before the subtraction, since these are unsigned and a time that has passed would
    // become a huge number.
    if (end <= now) return TimeOff();
    const uint32_t left = end - now;
    auto part = [](uint32_t number, const char* unit) { return fmt::format("{:02}{}", number, TextOf(unit)); };
    const std::string minutes = part(left / 60 % 60, "UI.TEXT_MIN"), seconds = part(left % 60, "UI.TEXT_SEC");
    WriteText(Text_RemainT, TextOf("UI.BASIC.LIMITED_TIME") + "\n" +
                                (left < 60     ? seconds
                                 : left < 3600 ? minutes + seconds
                                               : part(left / 3600, "UI.TEXT_HOUR") + minutes));
    if (Text_RemainT) Text_RemainT->SetColor(left < 60 ? Red : Color::White);
}
void MiniMapContainer::TimeOff() {
    // Otherwise the countdown would come back here each second and ask for the exit again.
    CancelDelayed("DungeonTimeProcess");
    if (Text_RemainT) Text_RemainT->SetColor(Red);
    WriteText(Text_RemainT, TextOf("UI.SPECIAL_DUNGEON.TIME_OUT"));
    // The message stays for three seconds before the player leaves.
    After("TimeDungeonOut", 3);
}
void MiniMapContainer::TimeDungeonOut() {
    CancelDelayed("DungeonTimeProcess");
    Game().networkMain->DungeonOut();
}
void MiniMapContainer::TimeDungeonOutResult() {
    // An exit that TimeOff has planned is dropped too, so it can't be sent after the player has
    // already left.
    CancelDelayed("TimeDungeonOut");
    CancelDelayed("DungeonTimeProcess");
}
void MiniMapContainer::ClickTimeDungeonOut() {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        [self = Ref<MiniMapContainer>(this)](bool confirm, auto&&...) {
            // The window may still be open when the minimap is destroyed; self is null then, and
            // the answer has no effect.
            if (confirm && self) self->TimeDungeonOut();
        },
        TextOf("UI.DUNGEON.OUT.MSG.1"), "", "");
}
void MiniMapContainer::ClickSpcialMapOut() {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [](auto&&...) {}, TextOf("UI.SPECIAL_MAP.OUT_CONFIRM"), "", "");
}
