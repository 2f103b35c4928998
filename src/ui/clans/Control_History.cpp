/*
 * Fills the two lists of the clan's history window: events in the clan, and fights with other
 * clans. SetConfirm_History opens the window and hands one log to each list. Both lists work
 * alike: UpdateUI copies the entries that have a time into a list of its own and gives their
 * number to the scroll, and SetListItem later fills a single row from that copy by its index. An
 * event becomes a sentence in GetHistory, which picks a text by the event's type and lets LineOf
 * put the values in the place of its signs.
 */
#include "ui/clans/Control_History.h"

#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"

COMPONENT(Control_History, UICon, FIELDS(control_History_Log, control_History_KillLog), ACTIONS(Close))
COMPONENT(Control_History_Log, UICon, FIELDS(_InfinitScroll, Obj_HistoryNone), ACTIONS())
COMPONENT(Control_History_KillLog, UICon, FIELDS(_InfinitScroll, Obj_KillLogNone), ACTIONS())
COMPONENT(ListItem_History, ListItem, FIELDS(Text_History, Text_Time), ACTIONS())
COMPONENT(ListItem_MunpaKillLog, ListItem,
          FIELDS(Text_Date, Text_MemberName, Text_Type, Text_EnemyName, Text_EnemyMunpaName, Img_MemberJob, Img_Type,
                 Img_EnemyJob, Img_MunpaMark, Img_MunpaMarkBg),
          ACTIONS())

void Control_History::SetConfirm_History(std::span<const MunpaLog> log, std::span<const stMunpaKillList> killLog) {
    UICon::Open();
    control_History_Log->UpdateUI(log);
    control_History_KillLog->UpdateUI(killLog);
}

// --- Events in the clan

void Control_History_Log::UpdateUI(std::span<const MunpaLog> log) {
    // The copy is rebuilt from nothing on each call, so entries of an earlier log don't stay
    // behind. Entries without a time are left out, which moves later ones up: times 50, 0, 70 give
    // two rows, with 70 at index 1. A row's index is therefore no index into the caller's span.
    _List_MunpaLog.Clear();
    for (const MunpaLog& slot : log)
        if (slot.time != 0) _List_MunpaLog.Add(slot);
    // SetListItem reads its rows from the copy, so the copy must be complete before the scroll
    // learns the count.
    _InfinitScroll->ScrollListSet(_List_MunpaLog.Count());
    ShowPart(Obj_HistoryNone, _List_MunpaLog.Empty());
}
void ListItem_History::SetHistory(const std::string& history, const std::string& time) {
    Text_History->SetText(history);
    Text_Time->SetText(time);
}
void Control_History_Log::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_History> row = listItem.As<ListItem_History>();
    // A row of another type or an index outside the copy leaves the row as it is.
    if (!row || !_List_MunpaLog.Has(listArr)) return;
    const MunpaLog& event = _List_MunpaLog[listArr];
    row->SetHistory(GetHistory(event.type, PlayerText(event.name.Text()), event.var), DateText(event.time));
}

// In the line about a new rank, "!" stands for that rank.
static std::string GetMemberClass(const std::string& line, int memberClass) {
    return ReplaceAll(line, "!", GameNames::GetMunpaClassStr(memberClass));
}
std::string Control_History_Log::LineOf(const std::string& text, const std::string& name, const std::string& number,
                                        int rank) {
    // The number goes in before the rank and the name. With "# gave @", the name "Ann" and the
    // number "500", this step gives "# gave 500" and the next one "Ann gave 500". A text without
    // one of the signs simply doesn't show that value. The rank's name is looked up for each
    // event, even where var is an amount, but it appears only where the text has "!".
    const std::string line = GetMemberClass(ReplaceAll(text, "@", number), rank);
    return ReplaceAll(line, "#", name); // last, as a player's name may contain the other signs
}
std::string Control_History_Log::GetHistory(int type, const std::string& name, int var) {
    // One text for each value of ClanEvent, which counts from 1.
    static constexpr const char* Keys[]{"UI.MUNPA.HISTORY.CREATE_SUCCESS", "UI.MUNPA.HISTORY.ACCESSION",
                                        "UI.MUNPA.HISTORY.EXILE",          "UI.MUNPA.HISTORY.SECESSSION",
                                        "UI.MUNPA.HISTORY.LEVEL_UP",       "UI.MUNPA.HISTORY.ALLIANCE",
                                        "UI.MUNPA.HISTORY.ENEMY",          "UI.MUNPA.HISTORY.ALLIANCE_CANCEL",
                                        "UI.MUNPA.HISTORY.RECONCILIATION", "UI.MUNPA.HISTORY.MUNPA_JOB_CHANGE",
                                        "UI.MUNPAHISTORY.STATION_GAIN",    "UI.MUNPAHISTORY.STATION_LOSE",
                                        "UI.MUNPAHISTORY.DONATE_COIN",     "UI.MUNPAHISTORY.DONATE_DIA"};
    // Stops the build when an event is added at the end of ClanEvent without a text here. It
    // compares only the count, so the order of the keys must be kept by hand.
    static_assert(std::ssize(Keys) == ToInt(ClanEvent::RubiesGiven));
    // Types outside 1 to 14 give an empty line. The row still appears then, with its date alone.
    if (type < 1 || type > std::ssize(Keys)) return "";
    std::string about = name;
    // For a station, var is its index in the table, and the station's name takes the place of the
    // player's or clan's name in the line.
    if (type == ToInt(ClanEvent::StationGained) || type == ToInt(ClanEvent::StationLost))
        about = TextDataHolder::GetTextData_StationInfo().NameOf(var);
    // The plain amount is what "@" becomes unless one of the three cases below replaces it with a
    // clan grade or a sum of money.
    std::string number = Amount(var);
    if (type == ToInt(ClanEvent::Risen)) number = ClanGradeText(var);
    if (type == ToInt(ClanEvent::CoinsGiven)) number = MoneyText(var, enum_CostType::Coin);
    if (type == ToInt(ClanEvent::RubiesGiven)) number = MoneyText(var, enum_CostType::Gold);
    // Types count from 1 and the array from 0, so type 14 takes the last key, Keys[13].
    return LineOf(Words(Keys[type - 1]), about, number, var);
}

// --- Fights against other clans

void Control_History_KillLog::UpdateUI(std::span<const stMunpaKillList> log) {
    _List_KillLog.Clear();
    for (const stMunpaKillList& slot : log)
        if (slot.ui32TimeStamp != 0) _List_KillLog.Add(slot);
    // As with the events, the count comes from the filtered copy and not from the span, whose
    // entries without a time have no row.
    _InfinitScroll->ScrollListSet(_List_KillLog.Count());
    ShowPart(Obj_KillLogNone, _List_KillLog.Empty());
}
void Control_History_KillLog::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_MunpaKillLog> row = listItem.As<ListItem_MunpaKillLog>();
    if (row && _List_KillLog.Has(listArr)) row->SetHistory(_List_KillLog[listArr]);
}

// Fills the row from one fight: on one side the member, on the other the enemy with his clan. The
// text and the picture of the outcome both follow from `died`, so they can't contradict each
// other.
void ListItem_MunpaKillLog::SetHistory(const stMunpaKillList& fight) {
    const auto show = [](const Ref<Image>& image, const std::string& sprite, AtlasType atlas) {
        image->SetSprite(UIManager::instance->GetSprite(sprite, atlas));
    };
    Text_Date->SetText(DateText(fight.ui32TimeStamp));
    PlayerLists::ShowJob(Img_MemberJob, static_cast<PCJob>(fight.i32MemberJob));
    Text_MemberName->SetText(PlayerText(fight.strMemberName.Text()));
    // Only a type equal to HasWon is a victory; every other value is shown as the member's death.
    const bool died = fight.i32Type != fight.HasWon;
    Text_Type->SetText(died ? GameMain::GetAutoTranslate("ListItem_MunpaKillLog.SetHistory.32.30")
                            : GameMain::GetAutoTranslate("ListItem_MunpaKillLog.SetHistory.27.30"));
    show(Img_Type, died ? "PvP_Death" : "PvP_kill", AtlasType::BundleIconAtlas);
    PlayerLists::ShowJob(Img_EnemyJob, static_cast<PCJob>(fight.i32EnemyJob));
    Text_EnemyName->SetText(PlayerText(fight.strEnemyName.Text()));
    const std::string clan = fight.strEnemyMunpaName, mark = fight.i32EnemyMunpaSYMBOL._wMunpaCustum;
    Text_EnemyMunpaName->SetText(ClanText(clan));
    // A name or a mark is enough to count as a clan. Only an enemy with neither is treated as
    // having none.
    const bool hasClan = !clan.empty() || !mark.empty();
    PlayerLists::ShowClanMark(hasClan, fight.i32EnemyMunpaSYMBOL, Img_MunpaMark, Img_MunpaMarkBg);
}
