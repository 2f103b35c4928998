/*
 * Sorts the soldiers of one castle's army and writes them into the rows of a scrolling list, with
 * a bar for clan, pay and a button below. A panel calls ScrollListSet with a castle and a list
 * type, then fills the bar through SetBotUI. The type picks the stored people, their order and
 * what the buttons do. The scrolling list is told only a count; SetListItem looks the person up in
 * the sorted copy by index. Presses are passed on, by type, to the panel that asks the player and
 * sends the order.
 */
#include "ui/older/castles/InfinitScroll_Mercenary.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/social/PlayerLists.h"
#include "world/field/FieldObjectManage.h"

using Shows = enum_MercenaryListType;

COMPONENT(ListItem_Mercenary, ListItem,
          FIELDS(Text_Rank, Text_Level, Text_Name, Text_Contribution, Text_Btn, Text_Reward_Dia, Text_Reward_Coin,
                 Image_Job, Button_Type1, GainInfoCon, OwnGround),
          ACTIONS(ClickListItem))
COMPONENT(InfinitScroll_Mercenary, UICon,
          FIELDS(List_Mercenary, Button_Type1_BotBtn, Image_MunpaMark, Text_MercenaryCnt, Text_Bounty_Dia,
                 Text_Bounty_Coin, Text_BotBtn, Text_MunpaName, Text_Reward),
          ACTIONS(ClickBotBtn, ResetListItem))
OPTIONAL(InfinitScroll_Mercenary, ResetListItem) // for layouts that let the player refresh the list

void InfinitScroll_Mercenary::ScrollListSet(int castleID, enum_MercenaryListType type) {
    const GameMain& game = Game();
    const auto castle = game.dic_Castle.Get(castleID);
    const auto* row = CastleRowOf(castleID);
    if (!castle || !row) return Object().SetActive(false);
    ListType = type;
    const auto* told = (type == Shows::Reward ? game.dic_MercenaryReward : game.dic_Mercenary).Find(castleID);
    // Only the view of the clan's own army requires that the clan takes part in the siege. A
    // volunteer sees his army and his reward whatever his own clan does.
    const bool mayLook = type != Shows::Recruit || TakesPart(*castle);
    if (!told || !mayLook) return Object().SetActive(false);
    // Both must be set before Take, which reads the kind of castle from the row to find the
    // siege's phase.
    _CastleData = castle;
    _CastleInfo = row;
    Take(*told);
    List_Mercenary->ScrollListSet(sorted.Count());
}

// While armies are recruited and wait for the battle, the highest levels come first; otherwise the best fighters do.
void InfinitScroll_Mercenary::Take(const Dictionary<int, std::shared_ptr<class_MercenaryList>>& people) {
    const enum_CastleState siege = SiegeOf(enum_CastleType{_CastleInfo->iCastle_Type});
    // Leans on the order of enum_CastleState: phases before ChallengeWait, and War, sort by
    // contribution, while ChallengeWait and the other later ones sort by level. Rewards go by
    // contribution in any phase.
    const bool byContribution =
        ListType == Shows::Reward || siege < enum_CastleState::ChallengeWait || siege == enum_CastleState::War;
    sorted = people.Values();
    sorted.Sort([byContribution](const auto& a, const auto& b) {
        // Descending: contributions 50, 200, 120 become 200, 120, 50. The comparison has to stay
        // strict, as sorting with >= would break the rules for equal values.
        return byContribution ? a->iContribution > b->iContribution : a->iLevel > b->iLevel;
    });
}
void InfinitScroll_Mercenary::ResetListItem() {
    // Does nothing until ScrollListSet has accepted a castle, or when no army is stored for it;
    // the rows then stay as they are.
    const auto* people = _CastleData ? Game().dic_Mercenary.Find(_CastleData->iCastleID) : nullptr;
    if (!people) return;
    Take(*people);
    List_Mercenary->ChangeDataCnt(sorted.Count());
}
void InfinitScroll_Mercenary::ListItmeInit(enum_MercenaryListType type) {
    // The type matters even without rows, because SetBotUI and ClickBotBtn go by it.
    ListType = type;
    sorted.Clear();
    List_Mercenary->ScrollListSet(0);
}

void InfinitScroll_Mercenary::SetBotUI(const ArmyBar& bar) {
    Text_MunpaName->SetText(ClanText(bar.Clan));
    PlayerLists::ShowClanMark(Image_MunpaMark, bar.ClanMark);
    Text_BotBtn->SetText(bar.Button);
    Text_Bounty_Dia->SetText(MoneyText(bar.BountyDia, enum_CostType::Gold));
    Text_Bounty_Coin->SetText(MoneyText(bar.BountyCoin, enum_CostType::Coin));
    Text_MercenaryCnt->SetText(bar.Count);
    SetUsable(Button_Type1_BotBtn, bar.CanPress, bar.Look);
    // The reason shown for a dead button follows ListType, so the type must be set before the bar
    // is filled.
    SetWhyDead(Button_Type1_BotBtn, Words(ListType == Shows::Recruit     ? "UI.MERCENARY.WHEN_DISBANDED"
                                          : ListType == Shows::Volunteer ? "UI.MERCENARY.WHEN_LEFT"
                                                                         : "UI.MERCENARY.NO_REWARD"));
}

void InfinitScroll_Mercenary::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Mercenary>();
    // A row whose index lies past the end of the sorted people is hidden, not left with old text.
    listItem->Object().SetActive(row && sorted.Has(listArr));
    if (!row || !sorted.Has(listArr)) return;
    const class_MercenaryList& who = *sorted[listArr];
    row->DataKey = listArr;
    row->uCUnique = who.uUnique;
    PlayerLists::MarkOwn(row->OwnGround, {.Character = who.uUnique});
    PlayerLists::ShowPlace(row->Text_Rank, listArr + 1);
    row->Text_Level->SetText(LevelOfPlayerText(who.iLevel, PlayerLevel::Named));
    ShowOlderJob(row->Image_Job, PCJob{who.Job});
    row->Text_Name->SetText(PlayerText(who.strName));
    row->Text_Contribution->SetText(ScoreText(who.iContribution));

    const bool isReward = ListType == Shows::Reward, isRecruit = ListType == Shows::Recruit;
    ShowPart(Text_Reward, isReward);
    ShowPart(row->GainInfoCon, isReward);
    const bool isOwn = who.uUnique == Game()._PlayData->CharUnique;
    // In the volunteer's view only his own row gets a button, with which he leaves; in the
    // recruiting view each row gets one.
    const bool canLeave = ListType == Shows::Volunteer && isOwn;
    ShowPart(row->Button_Type1, isRecruit || canLeave);
    if (isReward) {
        row->Text_Reward_Dia->SetText(MoneyText(who.iRewardDia, enum_CostType::Gold));
        return row->Text_Reward_Coin->SetText(MoneyText(who.iRewardCoin, enum_CostType::Coin));
    }
    if (!isRecruit && !canLeave) return;
    const bool canChange = IsRecruiting(enum_CastleType{_CastleInfo->iCastle_Type});
    row->Text_Btn->SetText(GameMain::GetAutoTranslate(canLeave ? "InfinitScroll_Mercenary.SetListItem.408.46"
                                                               : "InfinitScroll_Mercenary.SetListItem.432.42"));
    // Leaving needs only the recruiting phase, dismissing also the command of the army. An
    // ordinary clan member therefore sees the buttons of the recruiting view, but dead.
    SetUsable(row->Button_Type1, canChange && (canLeave || CommandsArmy(_CastleData->iCastleID)));
}

// --- Presses

void InfinitScroll_Mercenary::ClickBotBtn() {
    switch (ListType) {
    case Shows::Recruit: return OlderCastles()->MercenaryRecruitContainer->ClickBreakUp();
    case Shows::Volunteer: return OlderCastles()->MercenaryVolunteerContainer->ClickWithdraw();
    case Shows::Reward: return OlderCastles()->MercenaryVolunteerContainer->ClickReward();
    }
}
void ListItem_Mercenary::ClickListItem() {
    const auto list = Object().GetComponentInParent<InfinitScroll_Mercenary>();
    if (!list) return;
    // No id is passed on, since this press can only concern the player himself; dismissing needs
    // the id that SetListItem stored in the row.
    if (list->ListType == Shows::Volunteer) OlderCastles()->MercenaryVolunteerContainer->ClickWithdraw();
    if (list->ListType == Shows::Recruit) OlderCastles()->MercenaryRecruitContainer->ClickListItem(uCUnique);
}
