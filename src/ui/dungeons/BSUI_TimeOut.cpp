#include "ui/dungeons/BSUI_TimeOut.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"

COMPONENT(BSUI_TimeOut_TextSet, Component, FIELDS(_Text_Left, _Text_Right), ACTIONS())
COMPONENT(BSUI_TimeOut, Component, FIELDS(_Obj_ExitButon, _Text_ExitButton, _List_TextSet), ACTIONS(OnClickEscape))

namespace {
using Map = enum_MapType;

std::string White(const std::string& text) {
    return TextColours::RichTextColor(enum_TextColor::White, text);
}
std::string Over() {
    return TextColours::RichTextColor(enum_TextColor::Red, "-");
}
std::string TimeOf(uint32_t seconds) {
    return TimeTexts::GetTimeStr_Remain(seconds, false);
}

std::string ClanRaidTime(uint32_t now) {
    const uint32_t end = Game().bangpaRaidEndTimeStamp;
    return end > now ? White(ClockText(end - now)) : Over();
}
std::string ClanWarTime(uint32_t now) {
    const uint32_t end = Game().worldBangPaEndTimeStamp;
    return end > now ? White(TimeOf(end - now)) : Over();
}
// What was charged begins when the basic time is over; until then it stands still.
std::string ChargedClanWarTime(uint32_t now) {
    const uint32_t basicEnd = Game().worldBangPaEndTimeStamp, end = Game().worldBangPaChargeEndTimeStamp;
    if (end <= now) return Over();
    return now < basicEnd ? TimeOf(end > basicEnd ? end - basicEnd : 0) : White(TimeOf(end - now));
}

struct TimeRow {
    e_Type Type;
    Map Where;
    const char* NameKey;
    std::string (*Time)(uint32_t now);
};
constexpr TimeRow rows[] = {
    {e_Type::BangpaBossRaid_RemainTime, Map::BangpaBossRaidField, "UI.MAIN.DUNGEON.LIMIT.TIME", ClanRaidTime},
    {e_Type::WorldBangPa_RemainTime, Map::WorldBangPa, "UI.MAIN.DUNGEON.BASIC.TIME", ClanWarTime},
    {e_Type::WorldBangPa_AddTime, Map::WorldBangPa, "UI.MAIN.DUNGEON.PLUS.TIME", ChargedClanWarTime},
};
const TimeRow* RowOf(e_Type type) {
    const auto* row = std::ranges::find(rows, type, &TimeRow::Type);
    return row == std::end(rows) ? nullptr : row;
}

struct Exit {
    Map Where;
    const char *ButtonKey, *QuestionKey;
    void (NetworkMain::*Leave)();
};
constexpr Exit exits[] = {
    {Map::BossArea, "UI.MAIN.BSUI.BOSSAREA.OUT", "UI.BossArea.ExitCheckMsg", &NetworkMain::BossArea_Request_Out},
    {Map::BangpaBossRaidField, "UI.MAIN.DUNGEON.EXIT", "UI.BangpaBossRaid.ExitCheckMsg",
     &NetworkMain::Bangpa_BossRaid_Exit},
    {Map::WorldBangPa, "UI.MAIN.DUNGEON.EXIT", "UI.MAIN.BSUI.WORLDBANGP.OUT", &NetworkMain::ClickOut_WorldBangPa},
};
const Exit* ExitOfMap() {
    const auto* exit = std::ranges::find_if(exits, [](const Exit& each) { return IsOnMap(each.Where); });
    return exit == std::end(exits) ? nullptr : exit;
}
void AskToLeave(const Exit& exit) {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [leave = exit.Leave] { ((*Game().networkMain).*leave)(); },
        GameMain::GetTranslationFile(exit.QuestionKey), "", "");
}
} // namespace

bool BSUI_TimeOut::IsInBossArea() {
    return IsOnMap(Map::BossArea);
}
void BSUI_TimeOut::AskToLeaveBossArea() {
    if (IsInBossArea()) AskToLeave(exits[0]);
}

void BSUI_TimeOut::AllOff() {
    for (const Ref<BSUI_TimeOut_TextSet>& set : _List_TextSet) ShowPart(set, false);
    ShowPart(_Obj_ExitButon, false);
    Stop(_Ie_UpdateData);
    _Ie_UpdateData = nullptr;
}

void BSUI_TimeOut::MapCheck() {
    AllOff();
    const Exit* exit = ExitOfMap();
    WriteText(_Text_ExitButton, exit ? GameMain::GetTranslationFile(exit->ButtonKey) : "");
    ShowPart(_Obj_ExitButon, exit != nullptr);
    int place = 0;
    for (const TimeRow& row : rows) {
        if (!IsOnMap(row.Where) || !_List_TextSet.Has(place)) continue;
        const Ref<BSUI_TimeOut_TextSet>& set = _List_TextSet[place++];
        set->e_Type1 = row.Type;
        WriteText(set->_Text_Left, GameMain::GetTranslationFile(row.NameKey));
        ShowPart(set, true);
    }
    Enabled();
}

void BSUI_TimeOut::Enabled() {
    if (!_List_TextSet.Empty() && IsShown(_List_TextSet[0]) && IsActiveAndEnabled())
        Start(_Ie_UpdateData, UpdateData());
}
Routine BSUI_TimeOut::UpdateData() {
    for (;; co_await RealSeconds(1))
        for (const Ref<BSUI_TimeOut_TextSet>& set : _List_TextSet) {
            const uint32_t now = Game().GetTImestampNowRealTime();
            const TimeRow* row = RowOf(set->e_Type1);
            if (!row || !IsOnMap(row->Where)) continue;
            if (row->Type == e_Type::WorldBangPa_AddTime)
                ShowPart(set, Game().worldBangPaChargeEndTimeStamp > std::max(now, Game().worldBangPaEndTimeStamp));
            WriteText(set->_Text_Right, row->Time(now));
        }
}

void BSUI_TimeOut::OnClickEscape() {
    if (const Exit* exit = ExitOfMap()) AskToLeave(*exit);
}
