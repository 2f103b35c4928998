/*
 * Shows the remaining times of a place together with a button that leaves it.
 * StartTimeCount_WithButton clears the panel, keeps the chosen exit and gives each text line a
 * type of time; Enabled then starts a routine that rewrites those lines once a second. One table
 * turns a type into the function that writes its line, the other turns an exit into its texts and
 * its request to the server. Times are worked out anew from the end times in the game state, so no
 * counter is kept here. The button asks first, and the request goes out only after a yes.
 */
#include "ui/dungeons/BSUI_TimeOut.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PotionRules.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/CountDown.h"

COMPONENT(BSUI_TimeOut_TextSet, Component, FIELDS(_Text_Left, _Text_Right), ACTIONS())
COMPONENT(BSUI_TimeOut, Component, FIELDS(_Obj_ExitButon, _Obj_NoPotions, _Text_ExitButton, _List_TextSet),
          ACTIONS(OnClickEscape))

namespace {
// Charged time counts only if it ends after both now and the basic time: at 100, with the basic
// end at 200, a charged end of 260 counts and one of 200 doesn't.
bool HasChargedClanWarTime() {
    return Game().worldBangPaChargeEndTimeStamp >
           std::max(Game().GetTImestampNowRealTime(), Game().worldBangPaEndTimeStamp);
}
void ShowClanRaidTime(BSUI_TimeOut_TextSet& line) {
    WriteText(line._Text_Left, Words("UI.MAIN.DUNGEON.LIMIT.TIME"));
    BSUI_DugeonInfo::WriteTimeOrDash(line._Text_Right, CountDown::SecondsUntil(Game().bangpaRaidEndTimeStamp));
}
void ShowClanWarTime(BSUI_TimeOut_TextSet& line) {
    WriteText(line._Text_Left, Words("UI.MAIN.DUNGEON.BASIC.TIME"));
    BSUI_DugeonInfo::WriteTimeOrDash(line._Text_Right, CountDown::SecondsUntil(Game().worldBangPaEndTimeStamp));
}
// The charged time begins when the basic time is over; until then it doesn't change.
void ShowChargedClanWarTime(BSUI_TimeOut_TextSet& line) {
    WriteText(line._Text_Left, Words("UI.MAIN.DUNGEON.PLUS.TIME"));
    if (!HasChargedClanWarTime()) return BSUI_DugeonInfo::WriteTimeOrDash(line._Text_Right, 0);
    const uint32_t basicEnd = Game().worldBangPaEndTimeStamp, end = Game().worldBangPaChargeEndTimeStamp;
    const int64_t left = CountDown::SecondsUntil(end);
    // With the ends at 200 and 260, the line stays at 60 until 200 and shows 40 at 220.
    // HasChargedClanWarTime has made sure that the charged end is the later one, so the difference
    // can't be negative.
    const bool waits = left > 0 && CountDown::SecondsUntil(basicEnd) > 0;
    BSUI_DugeonInfo::WriteTimeOrDash(line._Text_Right, waits ? int64_t{end} - basicEnd : left);
}

struct TimeLine {
    e_Type Type;
    void (*Show)(BSUI_TimeOut_TextSet& line);
};
constexpr TimeLine timeLines[] = {
    {e_Type::BangpaBossRaid_RemainTime, ShowClanRaidTime},
    {e_Type::WorldBangPa_RemainTime, ShowClanWarTime},
    {e_Type::WorldBangPa_AddTime, ShowChargedClanWarTime},
};
struct FieldExit {
    e_Type Type;
    const char *ButtonKey, *QuestionKey;
    void (NetworkMain::*Leave)();
};
constexpr FieldExit fieldExits[] = {
    {e_Type::BossArea, "UI.MAIN.BSUI.BOSSAREA.OUT", "UI.BossArea.ExitCheckMsg", &NetworkMain::BossArea_Request_Out},
    {e_Type::WorldBangPa_Exit, "UI.MAIN.DUNGEON.EXIT", "UI.MAIN.BSUI.WORLDBANGP.OUT",
     &NetworkMain::ClickOut_WorldBangPa},
    {e_Type::BangpaBossRaid_Exit, "UI.MAIN.DUNGEON.EXIT", "UI.BangpaBossRaid.ExitCheckMsg",
     &NetworkMain::Bangpa_BossRaid_Exit},
};

// Null means that the type isn't in the table; the callers then do nothing with it.
template <typename Entry, size_t Count>
const Entry* PanelEntryOf(const Entry (&entries)[Count], e_Type type) {
    const Entry* entry = std::ranges::find(entries, type, &Entry::Type);
    return entry == std::end(entries) ? nullptr : entry;
}
} // namespace

void BSUI_TimeOut::AskToLeave(e_Type wayOut) {
    if (const FieldExit* way = PanelEntryOf(fieldExits, wayOut))
        LeavingFor::AskWhether({.Content = Words(way->QuestionKey)},
                               OnYes([leave = way->Leave] { ((*Game().networkMain).*leave)(); }));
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

void BSUI_TimeOut::StartTimeCount_WithButton(e_Type wayOut, const List<e_Type>& times) {
    // This must come first, since it clears the exit and the types that are set below.
    AllOff();
    exit = wayOut;
    if (const FieldExit* way = PanelEntryOf(fieldExits, exit)) WriteText(_Text_ExitButton, Words(way->ButtonKey));
    ShowPart(_Obj_ExitButon, true);
    ShowPart(_Obj_NoPotions, !WhyNotDrinkHere().empty());
    // Times beyond the number of text lines are left out: three times on two lines show the first
    // two.
    for (int i = 0; i < times.Count() && _List_TextSet.Has(i); ++i) {
        _List_TextSet[i]->e_Type1 = times[i];
        ShowPart(_List_TextSet[i], true);
    }
    Enabled();
}

void BSUI_TimeOut::Enabled() {
    // The lines are filled from the first on, so an unset first one means that there is nothing to
    // count.
    const bool hasTimes = !_List_TextSet.Empty() && _List_TextSet[0]->e_Type1 != e_Type{};
    if (hasTimes && IsActiveAndEnabled()) Start(_Ie_UpdateData, UpdateData());
}
Routine BSUI_TimeOut::UpdateData() {
    while (true) {
        for (const Ref<BSUI_TimeOut_TextSet>& set : _List_TextSet)
            if (const TimeLine* time = PanelEntryOf(timeLines, set->e_Type1)) time->Show(*set);
        co_await RealSeconds(1);
    }
}
