/*
 * Turns the server's pages of the fight book into records that the windows can show, and keeps the
 * texts said after fights. Take stores a page under its number, and Newest reads page 0. BeginAnew
 * empties the pages but leaves the texts, which SetMsg changes one by one.
 */
#include "game/state/FightRecords.h"

#include "game/Localization.h"
#include "game/records/SocialRecords.h"
#include "protocol/Combat.h"
#include "protocol/FightWords.h"
#include "protocol/KillReplies.h"
#include "protocol/PackedDetails.h"

KillRecord::KillRecord(const KillingBookRecord_New& record)
    : strName(record.m_TargetName), strMunpaName(record.m_TargetMunpaName),
      _TargetMunpaSimbolInfo(record._stTargetMunpaSimbolInfo), TargetUnique(record._ui32Unique),
      uPKTime(record._ui32TimeStamp), iPKPoint(record._i32Point) {
    const uint32_t detail = record._ui32DetailInfo;
    // The flags for an answered fight and for a kill are both stored inverted: with both bits 0,
    // the player was killed and can still answer.
    bisCanUseFuntion = FightDetail::IsAnswered.In(detail) == 0;
    iKillerJob = JobNumbered(FightDetail::Job.In(detail));
    bIsCanKill = FightDetail::HasKilled.In(detail) == 0;
    e_Partisan = static_cast<PCPartisan_2914K>(FightDetail::Side.In(detail));
    iAssist = FightDetail::OnlyHelped.In(detail) != 0;
    iAssasin = FightDetail::FromAmbush.In(detail) != 0;
}

bool KillRecord::CanBeAnswered(int reply) const {
    return bisCanUseFuntion && FitsFight(reply, WasKilled());
}

const FightRecords::Page& FightRecords::Newest() const {
    // Static, because a reference to it is returned while page 0 is missing.
    static const Page none;
    const Page* page = dic_killRecordPage.Find(0);
    return page ? *page : none;
}

void FightRecords::BeginAnew() {
    dic_killRecordPage.Clear();
    _curPageIdx = _endPageIdx = 0;
}

bool FightRecords::Sayings::SaysAfter(FightEnd end) const {
    return FightWords::SaysAfter(end == AfterWin ? FightWords::Win : FightWords::Loss, Switches);
}
void FightRecords::SetMsg(uint32_t onOff, const std::string& win, const std::string& lose, const std::string& monkey) {
    // From here on Said has a value, even if all three texts are empty.
    if (!Said) Said.emplace();
    Said->Switches = onOff;
    if (!win.empty()) Said->After[AfterWin] = win;
    if (!lose.empty()) Said->After[AfterLoss] = lose;
    if (!monkey.empty()) Said->Mockery = monkey;
}

void FightRecords::Take(const SP_KillingBook_List& packet) {
    Page page;
    // Records with time 0 are left out, so a page can be shorter than the server's list.
    for (const KillingBookRecord_New& record : packet.m_KillingBookList)
        if (record._ui32TimeStamp != 0) page.Add(std::make_shared<KillRecord>(record));
    dic_killRecordPage.Set(packet.i32CurrentPage, std::move(page));
    _curPageIdx = packet.i32CurrentPage;
    _endPageIdx = packet.i32PageEnd;
    SetMsg(packet.m_dwMsgOnOff, Localization::Say(packet.strWinMsg.Text()), Localization::Say(packet.strLoseMsg.Text()),
           Localization::Say(packet.strMonkeyMsg.Text()));
}
