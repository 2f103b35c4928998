#include "ui/hud/dialogs/ConfirmManager2.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/Launch.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/Words.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// clang-format off
COMPONENT(ConfirmManager2, Component,
    FIELDS(Text_Confirm2Title, Text_Button_Confirm, InnerContainer, Button_Type1_Cancel,
        Button_Type1_Confirm, Panels, Text_MidTitle, Text_Content, ListItem_Class, Image_Selected,
        Text_ViceMasterClassCnt, Text_ElderClassCnt, Text_YesterDayAtt, Text_AttRewardExplain, ListItem_Attendance,
        Image_RewardCoinCon, Image_RewardExpCon, Text_RewardCoin, Text_Exp, Text_GoalExplain, Image_IconBg,
        ItemIcon, Text_GoalTitle, Text_SumPoint, Text_PointT, Text_Point,
        Text_Name, Text_LimitCnt, Text_LimitLv, Text_RemainT, Text_Price, Text_Gain, Text_Sale, Image_TimeBg,
        Image_Sale, PriceCon, Image_PriceIcon, IconContainer, CashShopInfoCon, GainInfoCon, CashShopCountInput, Text_PriceGoods,
        Text_MyGoodsT, Text_MyGoods, Image_PriceGoods, Image_MyGoods, ItemIcon_Exchange, Text_ExchangeItemCnt,
        Text_ExchangeItemName, Text_TotalPrice, Text_ExchangeExplain, Button_Type1_ExchangeAdd, CountInput,
        EachPriceInput),
    ACTIONS(ClickClass, ClickAddCnt, InputBuyCnt, ClickCashShopAgree, ExchangeCntAdd,
        ExchangeCntInput, ExchangeEachPriceInput, ClickConfirm, ClickCancel, Close))
// clang-format on

namespace {
using Type = Confirm2UIType;

constexpr Color Cyan{0, 1, 1, 1};

void Mark(const List<Ref<Image>>& images, int marked) {
    for (int i = 0; i < images.Count(); ++i) images[i]->SetColor(i == marked ? Cyan : Color::White);
}
std::function<void()> Tell(const Delegate_Confirm2Receive& dele, bool confirm) {
    return [dele, confirm] {
        if (dele) dele(confirm);
    };
}
} // namespace

// --- Frame and buttons

void ConfirmManager2::Begin(Confirm2UIType type, int btnType, const std::string& title, Answer whenConfirmed,
                            Answer whenCancelled) {
    remaining.Stop();
    FitDialogBody(*InnerContainer, 0);
    constexpr Type kinds[]{Type::Normal,   Type::MunpaClass, Type::MunpaAttendance,    Type::QuestAccept,
                           Type::CashShop, Type::Exchange,   Type::CastleChallengeInfo};
    for (int i = 0; i < Panels.Count(); ++i) Panels[i]->SetActive(kinds[i] == type);
    Text_Confirm2Title->SetText(title);
    Text_Button_Confirm->SetText(Words("ConfirmManager2.SetBtn.1111.36", "확인"));
    AllowConfirm(true);
    Button_Type1_Cancel->Object().SetActive(btnType != 0);
    confirm = std::move(whenConfirmed);
    cancel = std::move(whenCancelled);
    ++questions;
}
void ConfirmManager2::AllowConfirm(bool on) {
    Button_Type1_Confirm->SetSpriteName(on ? "Button_00" : "Button_04");
    Button_Type1_Confirm->TakesTouches = on;
}

ConfirmManager2::Answer ConfirmManager2::Closing(Answer answer) {
    return [this, answer = std::move(answer)] {
        const int asked = questions;
        if (answer) answer();
        if (asked == questions) ConfirmClose();
    };
}
void ConfirmManager2::ClickConfirm() {
    if (const Answer answer = confirm) answer();
}
void ConfirmManager2::ClickCancel() {
    Closing(cancel)();
}
void ConfirmManager2::Close() {
    Button_Type1_Cancel->Object().ActiveSelf() ? ClickCancel() : ClickConfirm();
}
void ConfirmManager2::ConfirmClose() {
    remaining.Stop();
    Object().SetActive(false);
}

// --- Notices and quests

void ConfirmManager2::SetConfirm(int btnType, const std::string& content, Delegate_Confirm2Receive dele,
                                 const std::string& title, const std::string& midTitle) {
    Begin(Type::Normal, btnType, UsualText(title, "ConfirmManager2.SetConfirm.903.88", "알림"),
          Closing(Tell(dele, true)), Tell(dele, false));
    Text_MidTitle->SetText(midTitle);
    Text_Content->SetText(ReplaceAll(content, "|", "\n"));
}

void ConfirmManager2::SetConfirm_QuestAccept(int qidx, Delegate_Confirm2Receive dele) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const _TextData_QuestInfo_New* quest = quests.Find(qidx);
    if (!quest) {
        if (dele) dele(false);
        return;
    }
    Begin(Type::QuestAccept, 1, quest->strQuest_Name, Closing(Tell(dele, true)), Tell(dele, false));
    Image_RewardCoinCon->SetActive(quest->iQuest_RewardCoin != 0);
    Text_RewardCoin->SetText(Amount(quest->iQuest_RewardCoin));
    Image_RewardExpCon->SetActive(quest->iQuest_RewardExp != 0);
    Text_Exp->SetText(Amount(quest->iQuest_RewardExp));
    ShowQuestRewards(qidx, Image_IconBg, ItemIcon);
    Text_GoalTitle->SetText(quest->strQuest_Title == "0" ? "" : quest->strQuest_Title); // most have none
    const int job = static_cast<int>(Game()._FieldObjectManage->myPC->job);
    std::string lines;
    for (const QuestTargetInfo& goal : quest->List_QuestTarget) {
        if (goal.iQuest_Goal_Type == 0 || !goal.iQuest_Goal_Target.Has(job - 1)) continue;
        lines += fmt::format("{}{} (0/{})", lines.empty() ? "" : "\n",
                             quests.GetQuestGoal(qidx, goal.iQuest_Goal_Type, goal.iQuest_Goal_Target[job - 1], 0),
                             goal.iQuest_Goal_Var);
    }
    Text_GoalExplain->SetText(lines);
}

// --- Clans

void ConfirmManager2::SetConfirm_Class(int btnType, int munpaLv, int mClass, const std::string& name, int vCnt,
                                       int eCnt, Delegate_Confirm2Receive_MunpaClass dele) {
    Begin(
        Type::MunpaClass, btnType, Words("ConfirmManager2.SetConfirm_Class.981.35", "계급"),
        [this, dele] { ConfirmClass(dele); },
        [this, dele] {
            if (dele && selectedClass != -1) dele(false, selectedClass);
        });
    Text_Button_Confirm->SetText(Words("ConfirmManager2.SetConfirm_Class.982.36", "변경하기"));
    Image_Selected->Object().SetActive(false);
    selectedClass = -1;
    Mark(ListItem_Class, mClass);
    const auto& level = *TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo[munpaLv];
    viceMaxCnt = level.iMunpaLv_ViceMasterCnt;
    elderMaxCnt = level.iMunpaLv_ElderCnt;
    viceCnt = vCnt;
    elderCnt = eCnt;
    changeName = name;
    Text_ViceMasterClassCnt->SetText(fmt::format("{}/{}", viceCnt, viceMaxCnt));
    Text_ElderClassCnt->SetText(fmt::format("{}/{}", elderCnt, elderMaxCnt));
}
void ConfirmManager2::ClickClass(int iclass) {
    constexpr int ViceMaster = 2, Elder = 3;
    Image_Selected->Object().SetParent(&ListItem_Class[iclass]->Object(), Keep::Local);
    Image_Selected->Object().Rectangle()->Stretch();
    Image_Selected->Object().SetLocalScale(Vector3::One);
    Image_Selected->Object().SetActive(true);
    const bool isFull = (iclass == Elder && elderCnt >= elderMaxCnt) || (iclass == ViceMaster && viceCnt >= viceMaxCnt);
    selectedClass = isFull ? -1 : iclass;
    AllowConfirm(!isFull);
}
void ConfirmManager2::ConfirmClass(const Delegate_Confirm2Receive_MunpaClass& dele) {
    constexpr int Master = 1;
    const int chosen = selectedClass;
    if (chosen == Master) {
        ConfirmManager& question = *Game().PlayUIManager_->ConfirmManager_;
        question.Object().SetActive(true);
        question.SetConfirm(
            1,
            Words("ConfirmManager2.ClickConfirm.1159.82", "정말로 ") + PlayerText(changeName) +
                Words("ConfirmManager2.ClickConfirm.1159.101",
                      "님에게 문파장을 넘기겠습니까 ?\n다시 되돌릴수 없습니다."),
            [dele](bool yes) {
                if (yes && dele) dele(true, Master);
            },
            Words("ConfirmManager2.ClickConfirm.1159.163", "문파장 위임"), false, "baseValue");
    } else if (chosen != -1 && dele)
        dele(true, chosen);
    ConfirmClose();
}

void ConfirmManager2::SetConfirm_Att(int btnType, int yesterDayAtt, Delegate_Confirm2Receive dele) {
    Begin(Type::MunpaAttendance, btnType, Words("ConfirmManager2.SetConfirm_Att.931.35", "문파 출석표"),
          Closing(Tell(dele, true)), Tell(dele, false));
    struct Step {
        int From, Marks;
    };
    constexpr Step steps[]{{5, 5}, {10, 10}, {20, 15}, {35, 20}, {50, 30}};
    int reached = -1;
    while (reached + 1 < static_cast<int>(std::size(steps)) && yesterDayAtt >= steps[reached + 1].From) ++reached;
    Mark(ListItem_Attendance, reached);
    Text_YesterDayAtt->SetText(Words("ConfirmManager2.SetConfirm_Att.932.34", "어제 출석인원 ") + ToText(yesterDayAtt) +
                               Words("ConfirmManager2.SetConfirm_Att.932.70", "명"));
    Text_AttRewardExplain->SetText(
        Words("ConfirmManager2.SetConfirm_Att.963.38", "명예증표 ") + ToText(reached < 0 ? 0 : steps[reached].Marks) +
        Words("ConfirmManager2.SetConfirm_Att.963.68", "개를 획득했습니다.\n출석 인원은 매일 00시에 초기화 됩니다."));
}

void ConfirmManager2::SetConfirm_CastleChallengeInfo(int castleID, uint32_t mUnique, int sumPoint,
                                                     Delegate_Confirm2Receive dele) {
    const auto* clans = Game().dic_CastleChallenge.Find(castleID);
    const std::shared_ptr<class_CastleChallengeInfo> clan = clans ? clans->Get(mUnique) : nullptr;
    if (!clan || !TextDataHolder::GetTextData_CastleInfo_New().Find(castleID)) return ConfirmClose();

    auto words = [](const char* place, const char* source) {
        return Words(std::string("ConfirmManager2.SetConfirm_CastleChallengeInfo.") + place, source);
    };
    Begin(Type::CastleChallengeInfo, 0, PlayerText(clan->m_MunpaSimpleInfo.strName) + words("202.69", " 문파 선포점수"),
          Closing(nullptr), Tell(dele, false));
    const std::string points = words("210.65", "점");
    Text_SumPoint->SetText(words("204.30", "합계 : ") + Amount(sumPoint) + points);
    auto row = [&](int place, const std::string& caption, int worth) {
        Text_PointT[place]->SetText(caption);
        Text_Point[place]->SetText(ToText(worth) + points);
    };
    const bool isCapital = castleID == 4;
    const int most = isCapital ? 200 : 100;
    row(0, words("205.31", "문파원 ") + ToText(clan->iMunpaMemberCnt) + words("205.75", "명"), clan->iMunpaMemberCnt);
    row(1, words("206.31", "문파 경험치 ") + Amount(clan->iMunpaExp), clan->iMunpaExp / 10000);
    row(2, words("207.31", "다이아 ") + Amount(clan->iChallengeDeposit_Dia),
        std::min(clan->iChallengeDeposit_Dia / (isCapital ? 1000 : 500), most));
    row(3, words("208.31", "엽전 ") + Amount(clan->iChallengeDeposit_Coin),
        std::min(clan->iChallengeDeposit_Coin / (isCapital ? 1'000'000 : 500'000), most));
    if ((castleID == 1 || isCapital) && clan->iOccupiedTerritoryCnt > 0)
        row(4, ToText(clan->iOccupiedTerritoryCnt) + words("238.76", "개"), clan->iOccupiedTerritoryCnt * 50);
    else
        for (const Ref<Text>& label : {Text_PointT[4], Text_Point[4]}) label->SetText("-");
}
