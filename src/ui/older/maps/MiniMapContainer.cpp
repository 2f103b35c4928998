#include "ui/older/maps/MiniMapContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/records/Social.h"
#include "game/texts/TimeTexts.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/Riding.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/maps/OlderMaps.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MiniMapContainer, Component,
          FIELDS(InnerContainer, Image_MiniMap, Button_Hide, DungeonUICon, SpcialMapOutUICon, Text_MapName,
                 Text_MapType, Text_RemainT, Image_PartyMemberPoint),
          ACTIONS(ClickHide, WorldMapOpen, ClickTimeDungeonOut, ClickSpcialMapOut, DungeonTimeProcess))

namespace {
constexpr float PlayerHeight = 100; // how far above the panel's lower edge the player stands

std::string TextOf(const char* key) {
    return GameMain::GetTranslationFile(key);
}
Ref<UICon_Minimap> NewerMap() {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen ? screen->_UICon_Minimap : nullptr;
}

// Why the player can't ride at this place: the worn tablet is the first one of those that are in use. Empty if he can.
std::string RidingObstacle(const InnerMapInfo& place) {
    const List<int>& worn = Game().listMapae_RegistData;
    const auto* tablet =
        worn.Empty() ? nullptr : TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(worn[0]);
    if (!tablet) return TextOf("SYSTEM.MAPAE.EQUIP_ERROR");
    if (place.AllowsRidingWith(tablet->iMapae_Rank)) return "";
    if (place.Rideable == enum_Ride::None) return TextOf("SYSTEM.CANT.RIDING");
    return ReplaceAll(TextOf("SYSTEM.RIDING.LIMIT_GRADE.VALU"), "$",
                      TextData_ItemInfo::GetRankText(ToInt(place.Rideable)));
}
} // namespace

void MiniMapContainer::Created() {
    fScale = Image_MiniMap->Object().LocalScale().X;
    InnerContainer->SetSize({250, 200});
    MiniMapOnOff(true);
}
void MiniMapContainer::Enabled() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    MiniMapUpdate(own->finaltilexy.X, own->finaltilexy.Y);
    MapTypeCheck();
    ResetPartyMemberPos();
    ShowDanger(); // the danger may have changed while the minimap was hidden
}

// --- Following the player

void MiniMapContainer::MiniMapUpdate(int PosX, int PosY) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    const bool isOtherMap = CurMapIndex != Game().MyMapIndex;
    const bool isOtherPlace = isOtherMap || CurMapNum != Game().MyMapNum;
    CurMapIndex = Game().MyMapIndex;
    CurMapNum = Game().MyMapNum;
    if (isOtherMap) {
        Image_MiniMap->SetSize(OlderMaps::Size);
        OlderMaps::ShowGround(Image_MiniMap, *map);
        MapTypeCheck();
    }
    if (isOtherPlace) {
        ShowPlace(*map);
        GetOffWhereRidingIsForbidden();
    }
    Image_MiniMap->SetAnchoredPosition(Vector2(0, PlayerHeight) - OlderMaps::PlaceOf(PosX, PosY) * fScale);
}

void MiniMapContainer::ShowPlace(const MapInfo& map) {
    if (!map.InnerMapInfo_.Has(CurMapNum)) return;
    const InnerMapInfo& place = map.InnerMapInfo_[CurMapNum];
    Text_MapName->SetText(place.GetMapName(map.Index, CurMapNum));
    ShowDanger();
    MiniMapOnOff(bOpen2 && place.MiniMapUse != enum_MiniMapUse::Close);
    ResetPartyMemberPos();
}
void MiniMapContainer::ShowDanger() {
    const enum_PVP ground = UICon_Minimap::GroundHere();
    Text_MapType->SetText(TextOf(fmt::format("UI.MINIMAP.SAFETY.LEVEL.{}", ToInt(ground) + 1).c_str()));
    Text_MapType->SetColor(UICon_Minimap::ColourOf(ground));
}
void MiniMapContainer::ResetPartyMemberPos() {
    OlderMaps::ShowParty(Image_PartyMemberPoint, [](const PartyMember& member) {
        return member.MapID == Game().MyMapIndex && member.MapNum == Game().MyMapNum;
    });
}

// --- Sliding the minimap in and out, and the world map

void MiniMapContainer::MiniMapOnOff(bool in) {
    constexpr float Aside = 280; // off the screen, except for the button
    InnerContainer->SetAnchoredPosition({in ? 0 : Aside, 0});
    Button_Hide->SetLocalRotation(Quaternion::Euler(0, 0, in ? 0.f : 180.f));
}
void MiniMapContainer::ClickHide() {
    const InnerMapInfo* place = CurrentInnerMap();
    if (!place) return;
    if (place->MiniMapUse == enum_MiniMapUse::Close || place->MiniMapUse == enum_MiniMapUse::Tutorial)
        return GameScreen::Toast(TextOf("SYSTEM.MININAP.CANT"));
    bOpen2 = !bOpen2;
    MiniMapOnOff(bOpen2);
}
bool MiniMapContainer::WarpAbleCheck() {
    return UICon_Minimap::WarpAbleCheck();
}
void MiniMapContainer::WorldMapOpen() {
    if (!WarpAbleCheck()) return GameScreen::Toast(TextOf("SYSTEM.WORLDMAP.CANT"));
    Game().PlayUIManager_->AllUIOff();
    Game().PlayUIManager_->Show(Game().PlayUIManager_->WorldMpaUIContainer_);
}

// --- Riding

bool MiniMapContainer::ClickRideableCheck() {
    const InnerMapInfo* place = CurrentInnerMap();
    if (!place) return false;
    const std::string obstacle = RidingObstacle(*place);
    if (!obstacle.empty()) GameScreen::Toast(obstacle);
    return obstacle.empty();
}
void MiniMapContainer::GetOffWhereRidingIsForbidden() {
    const Ref<PC> own = OwnCharacter();
    if (own && own->IsHorse() && !ClickRideableCheck()) Game().networkMain->SendRide(RideOrder::GetOff);
}

// --- Leaving special maps. The newer minimap asks first; when the time is over, the dungeon's panel leaves by itself

void MiniMapContainer::MapTypeCheck() {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    const MapExit exit = BSUI_DugeonInfo::ExitOf(map->MapType);
    const bool isTimed = exit == MapExit::TimedDungeon;
    ShowPart(DungeonUICon, isTimed);
    ShowPart(SpcialMapOutUICon, exit == MapExit::Alliance);
    CancelDelayed("DungeonTimeProcess");
    if (!isTimed) return;
    Repeat("DungeonTimeProcess", 1, 1);
    DungeonTimeProcess();
}
void MiniMapContainer::DungeonTimeProcess() {
    const uint32_t now = Game().GetTImestampNowRealTime();
    // the second one counts the time that the player has bought
    const uint32_t end = std::max(Game().dungeonEndTimeStamp, Game().dungeonEndTimeStamp_Charge);
    const uint32_t left = end > now ? end - now : 0;
    const bool isEndless = end == 0;
    ShowPart(Text_RemainT->Object().Parent()->Parent(), !isEndless); // the whole box around the text
    constexpr uint32_t Minute = 60;
    Text_RemainT->SetColor(left < Minute && !isEndless ? Color::Red : Color::White);
    Text_RemainT->SetText(isEndless   ? ""
                          : left == 0 ? TextOf("UI.SPECIAL_DUNGEON.TIME_OUT")
                                      : TextOf("UI.BASIC.LIMITED_TIME") + "\n" + DurationText(left));
}
void MiniMapContainer::ClickTimeDungeonOut() {
    if (const Ref<UICon_Minimap> map = NewerMap()) map->ClickTimeDungeonOut();
}
void MiniMapContainer::ClickSpcialMapOut() {
    if (const Ref<UICon_Minimap> map = NewerMap()) map->ClickSpcialMapOut();
}
