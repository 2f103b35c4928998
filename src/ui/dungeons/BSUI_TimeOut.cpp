#include "ui/dungeons/BSUI_TimeOut.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceEnd.h"
#include "game/rules/PotionRules.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Maps.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/CountDown.h"

COMPONENT(BSUI_TimeOut_TextSet, Component, FIELDS(_Text_Left, _Text_Right), ACTIONS())
COMPONENT(BSUI_TimeOut, Component, FIELDS(_Obj_ExitButon, _Obj_NoPotions, _Text_ExitButton, _List_TextSet),
          ACTIONS(OnClickEscape))

namespace {
void WriteClanRaidTime(const Ref<Text>& label) {
    const int64_t left = CountDown::SecondsUntil(EndOfPlace(enum_MapType::BangpaBossRaidField));
    if (left == 0) return BSUI_DugeonInfo::Dash(label);
    BSUI_DugeonInfo::WriteTime(label, left, ClockText(left));
}
void WriteClanWarTime(const Ref<Text>& label) {
    BSUI_DugeonInfo::WriteTimeOrDash(label, CountDown::SecondsUntil(Game().worldBangPaEndTimeStamp));
}
bool HasChargedClanWarTime(uint32_t now) {
    return Game().worldBangPaChargeEndTimeStamp > std::max(now, Game().worldBangPaEndTimeStamp);
}
// The charged time begins when the basic time is over; until then it doesn't change.
void WriteChargedClanWarTime(const Ref<Text>& label) {
    const uint32_t basicEnd = Game().worldBangPaEndTimeStamp, end = Game().worldBangPaChargeEndTimeStamp;
    const int64_t left = CountDown::SecondsUntil(end);
    const bool waits = left > 0 && CountDown::SecondsUntil(basicEnd) > 0;
    BSUI_DugeonInfo::WriteTimeOrDash(label, waits ? int64_t{end} - basicEnd : left);
}

// What the panel can show: a time that is left, in a line of its own, or a way out, which has the button.
struct PanelEntry {
    e_Type Type;
    const char* NameKey;                                 // of the line, or of the button
    void (*WriteTime)(const Ref<Text>& label) = nullptr; // only for times
    const char* QuestionKey = nullptr;                   // this and the next one only for ways out
    void (NetworkMain::*Leave)() = nullptr;
};
constexpr PanelEntry panelEntries[] = {
    {.Type = e_Type::BossArea,
     .NameKey = "UI.MAIN.BSUI.BOSSAREA.OUT",
     .QuestionKey = "UI.BossArea.ExitCheckMsg",
     .Leave = &NetworkMain::BossArea_Request_Out},
    // At present nobody shows these two, as BSUI_DugeonInfo has those of clan raids, too.
    {.Type = e_Type::BangpaBossRaid_Exit,
     .NameKey = "UI.MAIN.DUNGEON.EXIT",
     .QuestionKey = "UI.BangpaBossRaid.ExitCheckMsg",
     .Leave = &NetworkMain::Bangpa_BossRaid_Exit},
    {.Type = e_Type::BangpaBossRaid_RemainTime,
     .NameKey = "UI.MAIN.DUNGEON.LIMIT.TIME",
     .WriteTime = WriteClanRaidTime},
    {.Type = e_Type::WorldBangPa_RemainTime, .NameKey = "UI.MAIN.DUNGEON.BASIC.TIME", .WriteTime = WriteClanWarTime},
    {.Type = e_Type::WorldBangPa_AddTime, .NameKey = "UI.MAIN.DUNGEON.PLUS.TIME", .WriteTime = WriteChargedClanWarTime},
    {.Type = e_Type::WorldBangPa_Exit,
     .NameKey = "UI.MAIN.DUNGEON.EXIT",
     .QuestionKey = "UI.MAIN.BSUI.WORLDBANGP.OUT",
     .Leave = &NetworkMain::ClickOut_WorldBangPa},
};
const PanelEntry* PanelEntryOf(e_Type type) {
    const auto* entry = std::ranges::find(panelEntries, type, &PanelEntry::Type);
    return entry == std::end(panelEntries) ? nullptr : entry;
}
} // namespace

void BSUI_TimeOut::AskToLeave(e_Type wayOut) {
    const PanelEntry* entry = PanelEntryOf(wayOut);
    if (!entry || !entry->Leave) return;
    LeavingFor::AskWhether({.Content = Words(entry->QuestionKey)},
                           OnYes([leave = entry->Leave] { ((*Game().networkMain).*leave)(); }));
}
void BSUI_TimeOut::OnClickEscape() {
    AskToLeave(exit);
}

void BSUI_TimeOut::AllOff() {
    exit = {};
    for (const Ref<BSUI_TimeOut_TextSet>& set : _List_TextSet) {
        set->e_Type1 = {};
        ShowPart(set, false);
    }
    ShowPart(_Obj_ExitButon, false);
    ShowPart(_Obj_NoPotions, false);
    Stop(_Ie_UpdateData);
    _Ie_UpdateData = nullptr;
}

void BSUI_TimeOut::StartTimeCount_WithButton(const List<e_Type>& types) {
    AllOff();
    int line = 0;
    for (const e_Type type : types) {
        const PanelEntry* entry = PanelEntryOf(type);
        if (!entry) continue;
        if (entry->Leave) {
            exit = type;
            WriteText(_Text_ExitButton, Words(entry->NameKey));
            ShowPart(_Obj_ExitButon, true);
            ShowPart(_Obj_NoPotions, !WhyNotDrinkHere().empty());
        } else if (_List_TextSet.Has(line)) {
            const Ref<BSUI_TimeOut_TextSet>& set = _List_TextSet[line++];
            set->e_Type1 = type;
            WriteText(set->_Text_Left, Words(entry->NameKey));
            ShowPart(set, true);
        }
    }
    Enabled();
}

void BSUI_TimeOut::Enabled() {
    const bool hasTimes = !_List_TextSet.Empty() && _List_TextSet[0]->e_Type1 != e_Type{};
    if (hasTimes && IsActiveAndEnabled()) Start(_Ie_UpdateData, UpdateData());
}
Routine BSUI_TimeOut::UpdateData() {
    while (true) {
        ShowTimes(Game().GetTImestampNowRealTime());
        co_await RealSeconds(1);
    }
}
void BSUI_TimeOut::ShowTimes(uint32_t now) {
    for (const Ref<BSUI_TimeOut_TextSet>& set : _List_TextSet) {
        const PanelEntry* time = PanelEntryOf(set->e_Type1);
        if (!time) continue;
        if (time->Type == e_Type::WorldBangPa_AddTime) ShowPart(set, HasChargedClanWarTime(now));
        // If no charged time follows, the caption says "remaining time".
        if (time->Type == e_Type::WorldBangPa_RemainTime)
            WriteText(set->_Text_Left,
                      Words(HasChargedClanWarTime(now) ? time->NameKey : "UI.MAIN.DUNGEON.LIMIT.TIME"));
        time->WriteTime(set->_Text_Right);
    }
}
