// Views of dungeons with a basic and a charged time, and of daily dungeons.
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/enums/Dungeons.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/training/BSUI_TrainingInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/SaveModeCon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static constexpr float SecondsToGoOut = 3; // once the time is over

// --- Dungeons with a basic and a charged time

static const _TextData_SpecialDungeonInfo* CurrentFloor() {
    const auto& dungeons = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
    const auto* floors = dungeons.Find(Game().dungeonCurID);
    return floors ? floors->Get(Game().dungeonCurFloor) : nullptr;
}
bool BSUI_DugeonInfo::KnowsDungeon() const {
    const auto& dungeons = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
    if (!dungeons.Contains(Game().dungeonCurID)) return false;
    return CurrentFloor() ||
           TextDataHolder::GetTextData_MunpaDungeonInfo().m_dicTextData_DungeonMap.Contains(Game().MyMapIndex);
}

void BSUI_DugeonInfo::ShowDungeonTime() {
    const _TextData_SpecialDungeonInfo* floor = CurrentFloor();
    const bool canCharge = floor && SellsTime(*floor);
    ShowPanel();
    ShowPart(BasicTimeCon, true);
    ShowPart(ChargeTimeCon, canCharge);
    Write(Text_BasicTime, NoneText);
    Write(Text_ChargeTime, NoneText);
    WriteText(Text_BasicTimeT, Words(canCharge ? "UI.Dungeon.BaseTime" : "UI.Dungeon.DungeonTime"));
}
bool BSUI_DugeonInfo::HasTimeLeft() {
    return Left(EndOfPlace(enum_MapType::SpecialDungeon)) != 0;
}
// Daily dungeons share this kind of map, but have their own time and their own way out.
void BSUI_DugeonInfo::ShowTimeDungeon() {
    const bool isDaily = TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon.Contains(Game().dungeonCurID);
    DungeonType = isDaily ? Enum_DungeonType::Daily : Enum_DungeonType::Dungeon;
    if (isDaily) return MapCheck_Daliy();
    if (KnowsDungeon()) SetDungeonTime();
}
void BSUI_DugeonInfo::SetDungeonTime() {
    AllOffDungeonCon();
    ShowDungeonTime();
    if (HasTimeLeft())
        StartTimer("DungeonTimeProcess");
    else
        TimeOff();
}
void BSUI_DugeonInfo::ShowClanDungeon() {
    Begin({BasicTimeCon, ChargeTimeCon});
    WriteText(Text_BasicTimeT, Words("UI.Dungeon.BaseTime"));
    if (!KnowsDungeon()) return;
    if (HasTimeLeft())
        StartTimer("MunpaDungeonTimeProcess");
    else
        MunpaDungeonTimeOff();
}

void BSUI_DugeonInfo::DungeonTimeProcess() {
    CountDungeon(&BSUI_DugeonInfo::TimeOff);
}
void BSUI_DugeonInfo::MunpaDungeonTimeProcess() {
    CountDungeon(&BSUI_DugeonInfo::MunpaDungeonTimeOff);
}
// The charged time begins when the basic time is over. Both are counted from now, so the difference is what remains.
static uint32_t ChargedBehind(uint32_t basic, uint32_t charged) {
    constexpr uint32_t Hour = 3600;
    if (basic == 0) return charged;
    const uint32_t more = charged > basic ? charged - basic : 0;
    // The server tells both times in whole seconds, but not at the same moment, so a whole hour may lack a second.
    return more % Hour == Hour - 1 ? more + 1 : more;
}
void BSUI_DugeonInfo::CountDungeon(void (BSUI_DugeonInfo::*timeOff)()) {
    if (!HasTimeLeft()) return (this->*timeOff)();
    const uint32_t basicRemainT = Left(Game().dungeonEndTimeStamp),
                   chargeRemainT = Left(Game().dungeonEndTimeStamp_Charge);
    const bool isCharged = chargeRemainT != 0;
    WriteTimeOrDash(Text_BasicTime, basicRemainT);
    if (isCharged)
        WriteTime(Text_ChargeTime, ChargedBehind(basicRemainT, chargeRemainT));
    else
        Dash(Text_ChargeTime);
    const UIManager& windows = *UIManager::instance;
    if (Game().SaveModeCheck && windows.UI_SaveMode_SaveModeCon)
        windows.UI_SaveMode_SaveModeCon->SetRemainDungeonTime(isCharged ? chargeRemainT : basicRemainT);
}

void BSUI_DugeonInfo::TimeOff() {
    EndTimer("DungeonTimeProcess", Text_BasicTime);
    Dash(Text_ChargeTime);
    CancelDelayed("TimeDungeonOut");
    After("TimeDungeonOut", SecondsToGoOut);
}
LeavingWay BSUI_DugeonInfo::WayOutOfTimeDungeon() {
    if (DungeonType != Enum_DungeonType::Daily)
        return WayBy(Words("UI.DUNGEON.OUT.MSG.1"), &BSUI_DugeonInfo::TimeDungeonOut);
    LeavingWay way = WayBy(Words("UI.DUNGEON.OUT.MSG.2"), &BSUI_DugeonInfo::PlayerDungeonOut_Daily);
    way.Again = Words("UI.DUNGEON.OUT.MSG.4");
    return way;
}
void BSUI_DugeonInfo::MunpaDungeonTimeOff() {
    EndTimer("MunpaDungeonTimeProcess", Text_BasicTime);
    Dash(Text_ChargeTime);
}
void BSUI_DugeonInfo::MunpaDungeonOut() {
    CancelDelayed("MunpaDungeonTimeProcess");
    Game().networkMain->SendCastleDungeonEnter(0, 0, CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER::Leaves);
}

// --- The daily dungeon

void BSUI_DugeonInfo::MapCheck_Daliy() {
    Begin({BasicTimeCon});
    Write(Text_BasicTime, NoneText);
    WriteText(Text_BasicTimeT, Words("UI.Dungeon.DungeonTime"));
    StartTimer("IE_DungeonTimeProcess_Daily");
}
// Unlike the other times of this panel it is a clock ("04:05"), as in the window that tells how long such a dungeon
// lasts. A fall stops it, too. Who rises there appears on the map once more, and MapCheck starts it again.
void BSUI_DugeonInfo::IE_DungeonTimeProcess_Daily() {
    const Ref<PC> me = OwnCharacter();
    const uint32_t left = Left(EndOfPlace(enum_MapType::SpecialDungeon));
    if (left == 0 || (me && me->deadOrAlive == DeadOrAlive::DEAD)) return TimeDungeonOut_Daily();
    WriteTime(Text_BasicTime, left, TimeLeftText(left, TimeForm::Clock));
}
void BSUI_DugeonInfo::TimeDungeonOutResult_Daily() {
    CancelDelayed("IE_DungeonTimeProcess_Daily");
}
void BSUI_DugeonInfo::TimeDungeonOut_Daily() {
    TimeDungeonOutResult_Daily();
    Dash(Text_BasicTime);
}
void BSUI_DugeonInfo::PlayerDungeonOut_Daily() {
    TimeDungeonOutResult_Daily();
    Game().networkMain->Daily_Dungeon_Out();
}
