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

struct TimeRow {
    e_Type Type;
    const char* NameKey;
    void (*WriteTime)(const Ref<Text>& label);
};
constexpr TimeRow rows[] = {
    {e_Type::BangpaBossRaid_RemainTime, "UI.MAIN.DUNGEON.LIMIT.TIME", WriteClanRaidTime},
    {e_Type::WorldBangPa_RemainTime, "UI.MAIN.DUNGEON.BASIC.TIME", WriteClanWarTime},
    {e_Type::WorldBangPa_AddTime, "UI.MAIN.DUNGEON.PLUS.TIME", WriteChargedClanWarTime},
};

struct Exit {
    e_Type Type;
    const char *ButtonKey, *QuestionKey;
    void (NetworkMain::*Leave)();
};
constexpr Exit exits[] = {
    {e_Type::BossArea, "UI.MAIN.BSUI.BOSSAREA.OUT", "UI.BossArea.ExitCheckMsg", &NetworkMain::BossArea_Request_Out},
    {e_Type::BangpaBossRaid_Exit, "UI.MAIN.DUNGEON.EXIT", "UI.BangpaBossRaid.ExitCheckMsg",
     &NetworkMain::Bangpa_BossRaid_Exit},
    {e_Type::WorldBangPa_Exit, "UI.MAIN.DUNGEON.EXIT", "UI.MAIN.BSUI.WORLDBANGP.OUT",
     &NetworkMain::ClickOut_WorldBangPa},
};
template <typename Entry, size_t Count>
const Entry* EntryOf(const Entry (&entries)[Count], e_Type type) {
    const auto* entry = std::ranges::find(entries, type, &Entry::Type);
    return entry == std::end(entries) ? nullptr : entry;
}
} // namespace

void BSUI_TimeOut::AskToLeave(e_Type wayOut) {
    const Exit* way = EntryOf(exits, wayOut);
    if (!way) return;
    LeavingFor::AskWhether({.Content = Words(way->QuestionKey)},
                           [leave = way->Leave] { ((*Game().networkMain).*leave)(); });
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

void BSUI_TimeOut::StartTimeCount_WithButton(const List<e_Type>& times, e_Type wayOut) {
    AllOff();
    if (const Exit* way = EntryOf(exits, wayOut)) {
        exit = wayOut;
        WriteText(_Text_ExitButton, Words(way->ButtonKey));
        ShowPart(_Obj_ExitButon, true);
        ShowPart(_Obj_NoPotions, !WhyNotDrinkHere().empty());
    }
    int place = 0;
    for (e_Type type : times) {
        const TimeRow* row = EntryOf(rows, type);
        if (!row || !_List_TextSet.Has(place)) continue;
        const Ref<BSUI_TimeOut_TextSet>& set = _List_TextSet[place++];
        set->e_Type1 = type;
        WriteText(set->_Text_Left, Words(row->NameKey));
        ShowPart(set, true);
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
        const TimeRow* row = EntryOf(rows, set->e_Type1);
        if (!row) continue;
        if (row->Type == e_Type::WorldBangPa_AddTime) ShowPart(set, HasChargedClanWarTime(now));
        // If no charged time follows, the caption says "remaining time".
        if (row->Type == e_Type::WorldBangPa_RemainTime)
            WriteText(set->_Text_Left, Words(HasChargedClanWarTime(now) ? row->NameKey : "UI.MAIN.DUNGEON.LIMIT.TIME"));
        row->WriteTime(set->_Text_Right);
    }
}
