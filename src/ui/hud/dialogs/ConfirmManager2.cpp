/*
 * Fills one reusable dialog with notices, quest offers, a grade picker, clan ranks, attendance
 * rewards and the points of a castle challenge. Each of these questions goes through Begin, which
 * ends what the last one left running, switches to the right panel, resets the buttons and stores
 * the two answers; the texts of the panel are written after that. Nothing waits for the player:
 * clicks on ranks or grades change ranks and Level, and the stored answers read ranks when a
 * button is pressed. Lookups that can fail come before Begin, so a question about something
 * unknown closes the dialog instead of showing half of it.
 */
#include "ui/hud/dialogs/ConfirmManager2.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/ChallengePoints.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Launch.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/OlderQuests.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// clang-format off
COMPONENT(ConfirmManager2, Component,
    FIELDS(Text_Confirm2Title, Text_Button_Confirm, InnerContainer, Button_Type1_Cancel, Button_Type1_Confirm, Panels,
        Text_MidTitle, Text_Content, Image_RewardCoinCon, Image_RewardExpCon, Text_RewardCoin, Text_Exp,
        Text_GoalExplain, Image_IconBg, ItemIcon, Text_GoalTitle, Text_Level, ListItem_Class, Image_Selected,
        Text_ViceMasterClassCnt, Text_ElderClassCnt, Text_YesterDayAtt, Text_AttRewardExplain, ListItem_Attendance, Text_SumPoint, Text_PointT, Text_Point,
        Text_Name, Text_LimitCnt, Text_LimitLv, Text_RemainT, Text_UsualPrice, Text_Price, Text_Gain, Text_Sale,
        Image_TimeBg, Image_Sale, PriceCon, Image_PriceIcon, Button_Agree, IconContainer, CashShopInfoCon, GainInfoCon,
        CashShopCountInput, Text_PriceGoods, Text_MyGoodsT, Text_MyGoods, Image_PriceGoods, Image_MyGoods,
        ItemIcon_Exchange, Text_ExchangeItemCnt, Text_ExchangeItemName, Text_TotalPrice, Text_ExchangeFee,
        Image_ExchangeFee, Text_ExchangeExplain, Button_Type1_ExchangeAdd, CountInput, EachPriceInput),
    ACTIONS(StatsByLevelUpDown, ClickClass, ClickAddCnt, InputBuyCnt, ClickCashShopAgree, ExchangeCntAdd, ExchangeCntInput, ExchangeEachPriceInput,
        ClickConfirm, ClickCancel, Close))
// clang-format on

namespace {
using Type = Confirm2UIType;
using Rank = MunpaMemberClass;

constexpr float FadeTime = 0.01f;

// The functions for yes and no of a plain question.
auto Agreeing(const Delegate_Confirm2Receive& dele) {
    // The callback is captured by value, because the player answers long after the function that
    // asked has returned. An empty one is skipped, so a caller can ask without listening.
    return [dele] {
        if (dele) dele(true);
        return true;
    };
}
auto Refusing(const Delegate_Confirm2Receive& dele) {
    return [dele] {
        if (dele) dele(false);
    };
}
} // namespace

// --- Frame and buttons

void ConfirmManager2::Begin(Confirm2UIType type, enum_BtnType btnType, const std::string& title, Answer whenConfirmed,
                            std::function<void()> whenCancelled) {
    // The same object serves one question after another. A count-down left over from the last one
    // would otherwise run on into this one.
    remaining.Stop();
    // A fade-out begun by AlphaProcessOff ends in ConfirmClose, so one still under way could close
    // the new question.
    EndDialogFade(Object());
    FitDialogBody(*InnerContainer, 0);
    // The order is that of Panels, not that of the enum: CashShop has the value 4 but stands at
    // index 2 here, so it shows Panels[2]. The loop below runs over Panels and reads this array
    // with the same index, so Panels can't have more entries than it. A new kind needs its place
    // in both.
    constexpr Type kinds[]{Type::Normal,          Type::QuestAccept,         Type::CashShop,
                           Type::Exchange,        Type::CastleChallengeInfo, Type::MunpaClass,
                           Type::MunpaAttendance, Type::StatsByLevel};
    const Type shown = type == Type::MQuestAccept ? Type::QuestAccept : type; // both offers look the same
    for (int i = 0; i < Panels.Count(); ++i) Panels[i]->SetActive(kinds[i] == shown);
    Text_Confirm2Title->SetText(title);
    // Only the usual name: a question that wants another one has to set it after Begin, as
    // SetConfirm_Class does.
    Text_Button_Confirm->SetText(Words("ConfirmManager2.SetBtn.1111.36"));
    // The last question may have left the button pale, for example after a click on a full rank.
    AllowConfirm(true);
    // This state is also the record of whether the player can cancel: HasCancel reads it back from
    // the button.
    Button_Type1_Cancel->Object().SetActive(btnType == enum_BtnType::TwoBtn);
    SetAnswers(std::move(whenConfirmed), std::move(whenCancelled));
}
void ConfirmManager2::AllowConfirm(bool on, const std::string& why) {
    SetUsable(Button_Type1_Confirm, on);
    SetWhyDead(Button_Type1_Confirm, why);
}

bool ConfirmManager2::HasCancel() const {
    return Button_Type1_Cancel->Object().ActiveSelf();
}
void ConfirmManager2::ConfirmClose() {
    // Stopped before the dialog is hidden, so that it doesn't go on counting for a question that
    // is over.
    remaining.Stop();
    AnsweredDialog::ConfirmClose();
}

void ConfirmManager2::AlphaProcessOn(float fStart, float fEnd) {
    FadeDialogIn(Object(), fStart, fEnd, FadeTime);
}
void ConfirmManager2::AlphaProcessOff(float fStart, float fEnd) {
    // Closing waits for the end of the fade; done right after this call, it would hide the dialog
    // before the fade could be seen.
    FadeDialogOut(Object(), fStart, fEnd, FadeTime, [this] { ConfirmClose(); });
}

// --- Notices and quests

void ConfirmManager2::SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_Confirm2Receive dele,
                                 const std::string& title, const std::string& midTitle) {
    Begin(Type::Normal, btnType, UsualText(title, "ConfirmManager2.SetConfirm.903.88"), Agreeing(dele), Refusing(dele));
    Text_MidTitle->SetText(midTitle);
    Text_Content->SetText(ReplaceAll(content, "|", "\n"));
}

// The goals of a quest for the player's class, a line for each.
static List<std::string> GoalsOf(const _TextData_QuestInfo_New& quest) {
    const int job = static_cast<int>(OwnCharacter()->Job());
    List<std::string> lines;
    for (int i = 0; i < quest.List_QuestTarget.Count(); ++i) {
        const QuestTargetInfo& goal = quest.List_QuestTarget[i];
        // Goals of type 0 are left out, and so are those that aren't meant for the player's class.
        // Classes count from 1 but the set counts from 0, so class 3 is looked up as 2. GoalLine
        // gets the index within the quest, which differs from the line number once a goal has been
        // skipped.
        if (goal.iQuest_Goal_Type != 0 && goal.iQuest_Goal_Target.Has(job - 1))
            lines.Add(OlderQuests::GoalLine(quest, i, 0));
    }
    return lines;
}
bool ConfirmManager2::OfferQuest(Confirm2UIType type, int qidx, const Delegate_Confirm2Receive& dele) {
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(qidx);
    if (!quest) {
        // Hidden before the caller is told: if he asks something new in this dialog from his
        // callback, that question stays open.
        ConfirmClose();
        if (dele) dele(false);
        return false;
    }
    // An MQuestAccept gets an empty function for cancel. Its caller still hears a no if the quest
    // is unknown, since that is reported above for both kinds.
    Begin(type, enum_BtnType::TwoBtn, quest->GetName(), Agreeing(dele),
          type == Type::QuestAccept ? Refusing(dele) : std::function<void()>());
    ShowPaidSums(quest->iQuest_RewardCoin, quest->iQuest_RewardExp,
                 {Image_RewardCoinCon, Text_RewardCoin, Image_RewardExpCon, Text_Exp});
    ShowQuestRewards(qidx, Image_IconBg, ItemIcon);
    return true;
}
void ConfirmManager2::SetConfirm_QuestAccept(int qidx, Delegate_Confirm2Receive dele) {
    if (!OfferQuest(Type::QuestAccept, qidx, dele)) return;
    // Can't be null here: OfferQuest has just found the same quest and would have returned false
    // otherwise.
    const _TextData_QuestInfo_New& quest = *TextDataHolder::GetTextData_QuestInfo().Find(qidx);
    // Most quests have no title for their goals.
    Text_GoalTitle->SetText(quest.HasTitle() ? quest.strQuest_Title : "");
    Text_GoalExplain->SetText(Join(GoalsOf(quest), "\n"));
}
void ConfirmManager2::SetConfirm_MQuestAccept(int qidx, Delegate_Confirm2Receive dele) {
    if (!OfferQuest(Type::MQuestAccept, qidx, dele)) return;
    Text_GoalTitle->SetText("");
    Text_GoalExplain->SetText(
        ReplaceAll(TextDataHolder::GetTextData_QuestInfo().Find(qidx)->strQuest_Explain, "|", "\n"));
}

void ConfirmManager2::SetConfirm_StatsByLevel() {
    Begin(Type::StatsByLevel, enum_BtnType::OneBtn, Words("ConfirmManager2.SetStatsByLevelExplain.1059.27"), nullptr,
          nullptr);
    Level = 1;
    // A step of 0 leaves the grade at 1 and just writes its text.
    StatsByLevelUpDown(0);
}
void ConfirmManager2::StatsByLevelUpDown(int updown) {
    constexpr int Lowest = 1, Highest = 10;
    // Steps beyond either end are cut off: from 10, a step of 1 gives 11 and so stays 10; from 1,
    // a step of -1 stays 1.
    Level = std::clamp(Level + updown, Lowest, Highest);
    Text_Level->SetText(Words("ConfirmManager2.SetStatsByLevelExplain.1059.27") + " " + StageText(Level));
}

// --- Clans

// Marks one of these pictures; -1 marks none.
static void MarkOne(const List<Ref<Image>>& pictures, int marked) {
    constexpr Color Cyan{0, 1, 1, 1};
    // Each picture gets a colour, also the unmarked ones, so the mark of an earlier question
    // disappears.
    for (int i = 0; i < pictures.Count(); ++i) pictures[i]->SetColor(i == marked ? Cyan : Color::White);
}

void ConfirmManager2::SetConfirm_Class(enum_BtnType btnType, int munpaLv, int mClass, const std::string& name, int vCnt,
                                       int eCnt, Delegate_Confirm2Receive_MunpaClass dele) {
    // Reads ranks at the moment of the press, not when the question is asked. For the master's
    // rank the caller isn't told yet: AskForHandover asks once more and passes the yes on. With no
    // rank chosen, the comparison with Master is false and nobody is called.
    const auto confirm = [this, dele] {
        if (ranks.selectedClass == Rank::Master)
            AskForHandover(dele);
        else if (ranks.selectedClass && dele)
            dele(true, ToInt(*ranks.selectedClass));
        return true;
    };
    // A cancel is reported together with the rank chosen so far; if there is none, the caller
    // hears nothing.
    const auto cancel = [this, dele] {
        if (ranks.selectedClass && dele) dele(false, ToInt(*ranks.selectedClass));
    };
    Begin(Type::MunpaClass, btnType, Words("ConfirmManager2.SetConfirm_Class.981.35"), confirm, cancel);
    Text_Button_Confirm->SetText(Words("ConfirmManager2.SetConfirm_Class.982.36"));
    const _TextData_MunpaLevelInfo& level = TextDataHolder::GetTextData_MunpaLevelInfo().At(munpaLv);
    // Filled in the order of the fields of RankChoice. The empty braces at the end drop the choice
    // made for an earlier member, so neither answer reaches the caller until ClickClass has set a
    // new one.
    ranks = {name, vCnt, level.iMunpaLv_ViceMasterCnt, eCnt, level.iMunpaLv_ElderCnt, {}};
    Image_Selected->SetActive(false);
    // The colour shows the rank that the member has now; Image_Selected, hidden until the first
    // click, shows the one chosen for him.
    MarkOne(ListItem_Class, mClass);
    Text_ViceMasterClassCnt->SetText(PlacesText(ranks.viceCnt, ranks.viceMaxCnt, OutOf::Tight));
    Text_ElderClassCnt->SetText(PlacesText(ranks.elderCnt, ranks.elderMaxCnt, OutOf::Tight));
}
bool ConfirmManager2::RankChoice::IsFull(MunpaMemberClass rank) const {
    // Only these two ranks have a limit. With 2 of 2 vice masters that rank is full, and it stays
    // so if the count is above the limit.
    return (rank == Rank::ViceMaster && viceCnt >= viceMaxCnt) || (rank == Rank::Elder && elderCnt >= elderMaxCnt);
}
void ConfirmManager2::ClickClass(int iclass) {
    // iclass is both the index of the row and the value of the rank, so ListItem_Class has to be
    // in the order of MunpaMemberClass.
    PutIntoRow(*Image_Selected, ListItem_Class[iclass]->Object());
    Image_Selected->SetAsFirstSibling(); // these rows have no background before their texts
    const bool isFull = ranks.IsFull(Rank{iclass});
    // The frame moves to a full rank too, so the earlier choice must go: otherwise a cancel would
    // report a rank that is no longer framed.
    ranks.selectedClass.reset();
    if (!isFull) ranks.selectedClass = Rank{iclass};
    AllowConfirm(!isFull, Words("UI.Munpa.MemberLimit"));
}
void ConfirmManager2::AskForHandover(const Delegate_Confirm2Receive_MunpaClass& dele) {
    const std::string question = Words("ConfirmManager2.ClickConfirm.1159.82") + PlayerText(ranks.changeName) +
                                 Words("ConfirmManager2.ClickConfirm.1159.101");
    // The second question appears in the other older dialog. It gets its own copy of the callback,
    // because the answer comes after this function has ended.
    OlderDialog().SetConfirm(enum_BtnType::TwoBtn, question, OnYes([dele] {
                                 if (dele) dele(true, ToInt(Rank::Master));
                             }),
                             Words("ConfirmManager2.ClickConfirm.1159.163"));
}

void ConfirmManager2::SetConfirm_Att(enum_BtnType btnType, int yesterDayAtt, Delegate_Confirm2Receive dele) {
    struct Tier {
        int From, Marks;
    };
    // Must rise from left to right, one tier for each picture in ListItem_Attendance: the loop
    // overwrites its result with each tier that is reached, so the last one counts. With 25
    // members, 5, 10 and 20 are reached, which gives 15 marks and index 2, the third picture. With
    // 4 members it stays at 0 marks and -1, and no picture is marked.
    constexpr Tier tiers[]{{5, 5}, {10, 10}, {20, 15}, {35, 20}, {50, 30}};
    int marks = 0, reached = -1;
    for (const Tier& tier : tiers)
        if (yesterDayAtt >= tier.From) marks = tier.Marks, ++reached;
    Begin(Type::MunpaAttendance, btnType, Words("ConfirmManager2.SetConfirm_Att.931.35"), Agreeing(dele),
          Refusing(dele));
    Text_YesterDayAtt->SetText(Words("ConfirmManager2.SetConfirm_Att.932.34") +
                               PeopleText(yesterDayAtt, "ConfirmManager2.SetConfirm_Att.932.70"));
    MarkOne(ListItem_Attendance, reached);
    Text_AttRewardExplain->SetText(Words("ConfirmManager2.SetConfirm_Att.963.38") + PiecesInText(marks) +
                                   Words("ConfirmManager2.SetConfirm_Att.963.68"));
}

void ConfirmManager2::SetConfirm_CastleChallengeInfo(int castleID, uint32_t mUnique, int sumPoint) {
    const auto* clans = Game().dic_CastleChallenge.Find(castleID);
    const std::shared_ptr<class_CastleChallengeInfo> clan = clans ? clans->Get(mUnique) : nullptr;
    // Covers a castle without challenges, a clan that isn't among them and a castle missing from
    // the table. There is no callback here, so the dialog just closes.
    if (!clan || !TextDataHolder::GetTextData_CastleInfo_New().Find(castleID)) return ConfirmClose();
    Begin(Type::CastleChallengeInfo, enum_BtnType::OneBtn,
          ClanText(clan->m_MunpaSimpleInfo.strName) + Words("ConfirmManager2.SetConfirm_CastleChallengeInfo.202.69"),
          nullptr, nullptr);
    constexpr const char* Points = "ConfirmManager2.SetConfirm_CastleChallengeInfo.210.65";
    // Gives the points of the single rows; the sum above them is shown as the caller passed it and
    // isn't added up from these.
    const ChallengePoints worth = ChallengePoints::Of(*clan, castleID);
    Text_SumPoint->SetText(Words("ConfirmManager2.SetConfirm_CastleChallengeInfo.204.30") +
                           ScoreText(sumPoint, Points));
    // The values are indices into Text_PointT and Text_Point, so both lists need five labels in
    // this order.
    enum Row { Members, Experience, Diamonds, Coins, Land };
    auto row = [&](Row place, const std::string& caption, int itsPoints) {
        Text_PointT[place]->SetText(caption);
        Text_Point[place]->SetText(ScoreText(itsPoints, Points));
    };
    row(Members,
        Words("ConfirmManager2.SetConfirm_CastleChallengeInfo.205.31") +
            PeopleText(clan->iMunpaMemberCnt, "ConfirmManager2.SetConfirm_CastleChallengeInfo.205.75"),
        worth.Members);
    row(Experience, Words("ConfirmManager2.SetConfirm_CastleChallengeInfo.206.31") + ExpText(clan->iMunpaExp),
        worth.Exp);
    // Diamonds go by the name Gold in enum_CostType.
    row(Diamonds,
        Words("ConfirmManager2.SetConfirm_CastleChallengeInfo.207.31") +
            MoneyText(clan->iChallengeDeposit_Dia, enum_CostType::Gold),
        worth.Diamonds);
    row(Coins,
        Words("ConfirmManager2.SetConfirm_CastleChallengeInfo.208.31") +
            MoneyText(clan->iChallengeDeposit_Coin, enum_CostType::Coin),
        worth.Coins);
    // Without points for land both labels are still written, or those of the clan shown before
    // would remain.
    if (worth.Land > 0)
        row(Land, PiecesText(clan->iOccupiedTerritoryCnt), worth.Land);
    else
        for (const Ref<Text>& label : {Text_PointT[Land], Text_Point[Land]}) label->SetText(NoneText);
}
