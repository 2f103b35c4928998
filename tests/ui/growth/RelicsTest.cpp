// How the player restores relics.
#include "ui/items/ItemsFixture.h"

#include "ChangedForNow.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/growth/relics/RelicCollectionCon.h"
#include "ui/growth/relics/RelicDetailCon.h"
#include "ui/growth/relics/RelicInnerTabButton.h"
#include "ui/growth/relics/RelicPartsInfoCon.h"
#include "ui/growth/relics/UICon_Relics.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

namespace {
constexpr int RelicStone = 3561, Crystal = 3562, Crown = 1, CrownParts = 7;
constexpr int MoreLife = 4; // a climax

// Lets a player restore parts of relics while the test plays the server. Restored sets what the
// server has stored, ReadyToRestore opens the window, and Answer or ClimaxReached replies to a
// try. A run sends its next request by itself after an answer, so the tests go back and forth
// between the request they expect and the reply they give. What ends a run differs between a first
// restoration and a search for a better outcome.
class RelicsTest : public ItemsFixture {
protected:
    // The numbers go into packets as they are, so their order matters. None stands for a part that
    // isn't restored.
    enum Outcome { None, Least, Better, Best }; // of a restored part

    void SetUp() override {
        ItemsFixture::SetUp();
        Game().relicEnergy = 100000;
        ShowToasts();
        // Begins with a list in which no part of the crown is restored. It comes last, when the
        // rest of the records is ready.
        Restored(0);
    }
    // The server tells that the first parts of the crown have their best outcome, and some of them a climax. The
    // crown's last part has only one outcome.
    void Restored(int parts, int climaxes = 0) {
        SP_RELICS_LIST list;
        list.i32RelicsIndexList[0] = Crown;
        // Each part has its own group of bits in one 64-bit value, part i beginning at BitsOfPart
        // × i. The outcome is widened to 64 bits before it is shifted, or the higher parts could
        // be lost. Part 6 is the last of the seven and takes Least, its one outcome.
        for (int i = 0; i < parts; ++i)
            list.i64RelicsList[0] |= int64_t{i == CrownParts - 1 ? Least : Best} << (list.BitsOfPart * i);
        // The first places get the same climax and the rest keep their default, so a list with
        // fewer climaxes also takes back earlier ones.
        for (int i = 0; i < climaxes; ++i) list.i16ClimaxIndex[i] = MoreLife;
        Arrives(list);
    }
    Ref<UICon_Relics> Opened() {
        manager->UIOpen(enum_UICon::UICon_Relics);
        Pass(1);
        return manager->Find<UICon_Relics>(enum_UICon::UICon_Relics);
    }
    // The values are the entries of the dropdown, so they have to keep its order.
    enum { Parts, Climaxes }; // what the window shows of a relic
    // Opens the parts of the crown. The player has everything that they take, and the show is switched off.
    Ref<UICon_Relics> ReadyToRestore() {
        // The stones are there before the window opens, so that its buttons are ready from the
        // start.
        OwnSome(RelicStone, 100);
        const auto window = Opened();
        window->PartsInfoCon->_Dropdown_RelicEffect->SetValue(Parts);
        window->ClickSkipBtn();
        return window;
    }
    // The server's answer to a try to restore a part. One that has failed brings no outcome.
    void Answer(int part, int result, Outcome outcome) {
        // The time that passes at the end lets the window deal with the answer. When this returns,
        // the next request of a run has already been sent.
        SP_RELICS_OPEN answer;
        answer.i32RelicsIndex = part;
        answer.i32Result = result;
        answer.i32RelicsOption = outcome;
        answer.i32Type = RelicTry::Restore;
        Arrives(answer);
        Pass(1.1f);
    }
    // A part has its first climax: this row of Harvolen_RelicClimax.
    void ClimaxReached(int part, int climax) {
        // The option carries a row of climaxes here, not an Outcome as in Answer. The type tells
        // the window how to read it.
        SP_RELICS_OPEN answer;
        answer.i32RelicsIndex = part;
        answer.i32RelicsOption = climax;
        answer.i32Type = RelicTry::FirstClimax;
        Arrives(answer);
        Pass(1.1f);
    }
};
} // namespace

TEST_F(RelicsTest, ARunWalksThroughThePartsUntilItCantPay) {
    OwnSome(RelicStone, 100);
    const auto window = Opened();
    const RelicPartsInfoCon& panel = *window->PartsInfoCon;
    EXPECT_TRUE(panel.Text_TotalEff->Object().ActiveSelf()) << "it begins with what the relic gives";
    panel._Dropdown_RelicEffect->SetValue(Parts);
    EXPECT_EQ(panel.Text_Title->GetText(), "금동관 1단계");
    EXPECT_EQ(panel.Text_SuccessPercent->GetText(), "복원 성공 확률 : 90%");
    window->ClickSkipBtn();
    Pass(1); // the button takes no press in its first moment
    ASSERT_TRUE(Tap(&panel.AutoOpenBtn->Object()));
    auto request = Sent<CP_RELICS_OPEN>();
    EXPECT_EQ(request.i32RelicsIndex, 1);
    EXPECT_EQ(request.i32MaterialIndex, RelicStone);
    Answer(1, SUCCESS, Least);
    // Success on a part that wasn't restored before leads the run on to the next part.
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, 2);
    Answer(2, ENUM_ALL_ERROR_RELICS_FAIL, None);
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, 2) << "a failed try is made again";
    EXPECT_EQ(panel.Text_BtnAutoRestore->GetText(), "복원 중지");
    // The bag still holds the stones that the test gave, so it is the server's result that ends
    // the run, not a count made by the window.
    Answer(2, ENUM_ALL_ERROR_RELICS_ITEM_COUNT, None);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(window->Obj_Block->ActiveSelf());
    EXPECT_EQ(panel.Text_BtnAutoRestore->GetText(), "자동 복원") << "nothing is left to stop";
    window->ClickRestoreBtn();
    // The run leaves part 2 chosen, and a single try works again at once.
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, 2);
}

TEST_F(RelicsTest, APartIsRestoredAnewUntilItIsAtItsBest) {
    const auto window = ReadyToRestore();
    window->ClickRestoreBtn();
    Answer(1, SUCCESS, Least);
    // Drops the request of the first restoration, so that the next one found must come from the
    // run.
    Sent().Clear();
    window->ClickPartEffect();
    // The part is already restored, so the run stays on it and asks for a better outcome in place
    // of walking on.
    window->ClickAutoBtn();
    EXPECT_FALSE(IsShown(window->OpenEffConfirm)) << "it tells what the part has given so far";
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, 1);
    // Better is still below Best, so the same part is tried again.
    Answer(1, SUCCESS, Better);
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, 1);
    // Here a failure stops the run, unlike in a first restoration, where the same try is repeated.
    Answer(1, ENUM_ALL_ERROR_RELICS_FAIL, None);
    EXPECT_TRUE(Sent().Empty()) << "a failed try ends it";
    EXPECT_TRUE(HasToast("UI.RELIC.RESTORE.FAIL"));
    window->ClickAutoBtn();
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, 1);
    // Nothing better can come, so the run ends by itself and doesn't go on to part 2.
    Answer(1, SUCCESS, Best);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(RelicsTest, AnotherOutcomeOfSomePartsTakesDiamonds) {
    constexpr int Bow = 3, FirstPart = 13, Price = 5;
    OwnSome(RelicStone, 100);
    SP_RELICS_LIST list;
    list.i32RelicsIndexList[0] = Bow;
    // Without a shift the value fills the lowest bits, which belong to the first part. It is
    // restored, so another try is a new outcome with a price.
    list.i64RelicsList[0] = Least; // of its first part
    Arrives(list);
    const auto window = Opened();
    RelicPartsInfoCon& panel = *window->PartsInfoCon;
    panel._Dropdown_RelicEffect->SetValue(Parts);
    for (const auto& [held, condition] :
         {std::pair{Price - 1, Enum_RelicCondition::NeedMoreCash}, {Price, Enum_RelicCondition::RestorePossible}}) {
        Game().rubies = held;
        // Choosing the part again makes the panel weigh the price anew: 4 of 5 diamonds aren't
        // enough, 5 are.
        panel.SelectRelicInfo(FirstPart);
        EXPECT_EQ(panel.currentBtnCondition, condition);
    }
    EXPECT_EQ(panel.Text_Dia->GetText(), "유료 다이아 5 / 5");
    Game().rubies = 0;
    // This time the part isn't chosen again. The news about coins alone must refresh both the text
    // and the state of the button.
    News::Tell(Refresh::Coins);
    EXPECT_EQ(panel.Text_Dia->GetText(), "유료 다이아 0 / 5");
    EXPECT_EQ(panel.currentBtnCondition, Enum_RelicCondition::NeedMoreCash);
    // Part 14 isn't restored yet, so it is possible even with no diamonds at all.
    panel.SelectRelicInfo(FirstPart + 1);
    EXPECT_EQ(panel.currentBtnCondition, Enum_RelicCondition::Possible) << "the first time it costs none";
}

TEST_F(RelicsTest, ARelicOpensWithThePlayersLevel) {
    constexpr int Sword = 2, Needed = 5; // below its heading, after the crown; and the level that it needs
    me->level = Needed - 1;
    const auto window = Opened();
    // Child 0 is the heading and child 1 the crown, so the sword is child 2.
    window->List_SubTab[0]->Child(Sword)->GetComponentInChildren<RelicInnerTabButton>(true)->ClickTab();
    EXPECT_TRUE(IsShown(window->LockObjectRectTr));
    EXPECT_FALSE(IsShown(window->PartsInfoCon));
    me->level = Needed;
    // The level is changed in the record first. The news then makes the open window look at it
    // again, without another press on the tab.
    News::Tell(Refresh::Level);
    EXPECT_FALSE(IsShown(window->LockObjectRectTr));
    EXPECT_TRUE(IsShown(window->PartsInfoCon));
}

TEST_F(RelicsTest, ARegionListsAllItsRelics) {
    constexpr int Region = 0, Many = 5;
    auto& relics = TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping.Ensure(Region);
    // A copy, filled up to five by repeating the first relic, so the test doesn't depend on how
    // many the table has.
    auto more = relics;
    while (more.Count() < Many) more.Add(relics[0]);
    const ChangedForNow changed(relics, more);
    // With the heading as child 0, the fifth relic is child 5. The longer list has to be in place
    // before the window opens.
    EXPECT_TRUE(IsShown(Opened()->List_SubTab[Region]->Child(Many))) << "the heading is the first child";
}

TEST_F(RelicsTest, ADarkButtonTellsWhatIsMissing) {
    const auto window = Opened();
    RelicPartsInfoCon& panel = *window->PartsInfoCon;
    panel._Dropdown_RelicEffect->SetValue(Parts);
    panel.SelectRelicInfo(1);
    App::RunFrames(3);
    // The button looks dark for want of stones but still takes the press, since it has to give the
    // reason.
    ASSERT_TRUE(Tap(&panel.OpenBtn->Object()));
    EXPECT_TRUE(HasToast("UI.RELIC.RESTORE.COST_ERROR"));
    OwnSome(RelicStone, 100);
    // The stones are there now, but part 1 isn't restored, so part 2 is refused for another
    // reason.
    panel.SelectRelicInfo(2);
    ASSERT_TRUE(Tap(&panel.AutoOpenBtn->Object()));
    EXPECT_TRUE(HasToast("UI.RELIC.RESTORE.UNLOCK_ERROR"));
}

TEST_F(RelicsTest, AStoppedRunShowsItsLastRewardOnceTheAnswerIsThere) {
    const auto window = ReadyToRestore();
    window->ClickAutoBtn();
    Sent<CP_RELICS_OPEN>();
    Answer(1, SUCCESS, Better);
    Sent<CP_RELICS_OPEN>();
    // ReadyToRestore switched the show off, and this second click switches it on again for the
    // last reward.
    window->ClickSkipBtn();
    // The request for part 2 is already on its way. Stopping prevents a further one but can't take
    // this one back.
    window->ClickAutoBtn(); // a second press stops it
    EXPECT_FALSE(window->IsRunning());
    // The late answer is still shown to the player, and it must not start the run again.
    Answer(2, SUCCESS, Least);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_StatReward));
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(window->Obj_Block->ActiveSelf());
}

TEST_F(RelicsTest, ARefusalWithoutAResultFreesTheWindow) {
    const auto window = ReadyToRestore();
    // The second round proves that the window is really free: the same part can be asked for again
    // after a refusal that brought no answer.
    for (int i = 0; i < 2; ++i) {
        window->ClickRestoreBtn();
        EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, 1);
        Requests::EndAll(RequestEnd::Refused);
        EXPECT_FALSE(window->Obj_Block->ActiveSelf());
    }
}

TEST_F(RelicsTest, ClimaxesComeInOrderOnceEverythingIsAtItsBest) {
    OwnSome(Crystal, 9);
    // Six of the seven parts are at their best, so a climax has to be refused though the crystals
    // are there.
    Restored(CrownParts - 1);
    const auto window = Opened();
    RelicPartsInfoCon& panel = *window->PartsInfoCon;
    panel._Dropdown_RelicEffect->SetValue(Climaxes);
    panel.ClickClimaxTry();
    App::RunFrames(3);
    EXPECT_TRUE(HasToast("SYSTEM.RELIC_CLIMAX.COMPLETE_ERROR"));

    // The last part has Least, which counts as its best because it has no other outcome. The relic
    // is complete now.
    Restored(CrownParts);
    window->ClickExitCollectionEffCon();
    panel.UpdateClimaxDropDoownBadge();
    EXPECT_TRUE(panel._Dropdown_Badge->ActiveSelf());
    // The second climax is tried while the first is missing, to show that they can't be skipped.
    panel.SelectRelicClimaxInfo(2);
    panel.ClickClimaxTry();
    App::RunFrames(3);
    EXPECT_TRUE(HasToast("SYSTEM.RELIC_CLIMAX.PREV_ERROR"));
    EXPECT_TRUE(Sent().Empty());
    panel.SelectRelicClimaxInfo(1);
    // Without its question, the click sends the request straight away.
    manager->SetConfirmSkip("RelicClimax", true);
    panel.ClickClimaxTry();
    // The first request still waits for its answer, so this press must send nothing. Reading that
    // request takes it out of the record, which is empty afterwards.
    panel.ClickClimaxTry();
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32Type, RelicTry::FirstClimax);
    EXPECT_TRUE(Sent().Empty()) << "one at a time";
    Requests::EndAll(RequestEnd::Refused); // the server's refusal doesn't say which request it is about
    EXPECT_FALSE(window->Obj_Block->ActiveSelf());
    panel.ClickClimaxTry();
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32Type, RelicTry::FirstClimax);
    ClimaxReached(1, MoreLife);
    EXPECT_TRUE(panel.Text_CurrentEff->GetText().starts_with("최대 체력 + 50\n"));
    // Part 1 has a climax now, so the same button asks for another one in its place.
    panel.ClickClimaxTry();
    EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32Type, RelicTry::AnotherClimax);
    // Closes the window while the last request has no answer yet.
    window->Close();
    App::RunFrames(3);
    EXPECT_FALSE(HasToast("UI.RELIC.RESTORE.COMPLETED_ERROR")) << "nobody has asked for that";
}

TEST_F(RelicsTest, WhatAPartHasBroughtIsToldWithItsUnit) {
    constexpr int WithAChance = 50;
    RelicOpenEffConfirm& panel = *Opened()->OpenEffConfirm;
    // This stat is a chance, so its amount needs a percent sign, which the panel has to add.
    panel.OpenResult(WithAChance, Least);
    EXPECT_EQ(panel.Text_StatCount[0]->GetText(), "+ 4%");
}

TEST_F(RelicsTest, LastingEffectsCountEachClimax) {
    // The crown gives 342 by its parts and 50 by each climax: 342 with none, 392 with one and 692
    // with seven.
    constexpr int Life = 61, OfParts = 342, OfClimax = 50; // the stat, and what the crown gives of it
    for (const int climaxes : {0, 1, CrownParts}) {
        Restored(CrownParts, climaxes);
        const std::string effects = AdditionalEffects::Describe(enum_AddEffectType::RelicBuff);
        // The line break belongs to the text that is looked for, so that 342 can't be found as the
        // beginning of a longer number.
        const std::string line = TextData_ItemInfo::GetStatData(Life, OfParts + OfClimax * climaxes) + "\n";
        EXPECT_NE(effects.find(line), std::string::npos) << effects;
    }
}

TEST_F(RelicsTest, TheEffectsAreSummedUp) {
    // Two parts at their best, which together give the 21 attack and 63 life expected below.
    Restored(2);
    const auto window = Opened();
    window->ClickCollectionEffCon();
    // With its best outcome, each part gives attack and life.
    EXPECT_EQ(window->CollectionCon->Text_TotalEff->GetText(), "근거리공격력 + 21\n최대 체력 + 63\n");
    EXPECT_FALSE(window->PartsInfoCon->Object().ActiveSelf());
    // The sum over the relics has no text for a completed one. That text appears when a single
    // relic is looked at.
    EXPECT_FALSE(window->CollectionCon->Text_CompleteEff->Object().ActiveSelf());
    // Narrows the panel from the whole collection to the chosen relic, whose name becomes the
    // title.
    window->ClickRelicEffect();
    EXPECT_EQ(window->CollectionCon->Text_CollectionTitle->GetText(), "금동관");
    EXPECT_TRUE(window->CollectionCon->Text_CompleteEff->Object().ActiveSelf());
    window->ClickExitCollectionEffCon();
    EXPECT_TRUE(window->PartsInfoCon->Object().ActiveSelf());
    window->ClickCollectionEffCon();
    // A press on a part while the collection is open must close it and give way to the panel of
    // parts.
    window->Object().GetComponentInChildren<RelicDetailCon>()->RelicIcons[1]->ClickSlot();
    EXPECT_FALSE(window->CollectionCon->Object().ActiveSelf()) << "it would cover what tells of the part";
}
