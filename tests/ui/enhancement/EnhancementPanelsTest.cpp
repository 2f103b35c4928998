// The other panels of the enhancement window: forging, gems, cuffs and repairs.
#include "ui/enhancement/EnhancementFixture.h"

#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/PackedDetails.h"
#include "protocol/SocketStone.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/ResultCodes.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UpgradeCon_Element.h"
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// The tests fill the bag, open a panel of the enhancement window, choose things in its list and
// press the function button that the panels share. Requests are read from Sent, and the server's
// answers are played in with Arrives. Where an answer carries a record of an item, the bag gets a
// new object for it, so the item has to be looked up again by its unique number; forging changes
// the object that is there. Several tests let an answer come late, after a refusal or after the
// window was closed, because the bag must be right even then.
constexpr int Cuff = 1182;
constexpr int ReforgeStone = 3935, OtherReforgeStone = 3936; // for weapons of the second and of the third rank
constexpr int FireStone = 3961, WaterStone = 3964;
constexpr int NextRank = 10; // the FireStone and WaterStone of the next rank have numbers that are 10 higher

class EnhancementPanelsTest : public EnhancementFixture {
protected:
    // A sword with two free sockets for stones.
    Item OwnWithSockets() {
        const Item sword = Own(Sword);
        sword->_iSoketValue = 2;
        // The list has three places while _iSoketValue opens two, so its length doesn't tell how
        // many sockets can be used.
        sword->Stones = List<ItemLiveData_New::Stone>::Sized(3);
        return sword;
    }
    // The record names the item and a count of one, and the rest stays at its defaults. A test
    // adds the details that the answer is to tell, such as the sockets in _ui32Identity.
    static ItemInfo_New RecordOf(const Item& item) {
        ItemInfo_New record;
        record.iIndex = item->index;
        record.i64unique = item->unique;
        record._ui32Count = 1;
        return record;
    }
    // Despite its name, _SeletedUnique is asked here for what the list shows, not for what was
    // chosen.
    bool IsListed(const Item& item) const { return window->_SeletedUnique.Contains(item->unique); }
    // A grey item stays in the list and still takes a press, which is answered with the reason.
    bool IsGrey(const Item& item) const { return window->GetListItem(item->unique)->BlurObject->ActiveSelf(); }
};
} // namespace

TEST_F(EnhancementPanelsTest, AStoneIsWorkedIntoWhatItFits) {
    // The second argument of Own is the step of the item, and the step limits how far it can be
    // forged. The sword at step 4 has room for that, the plain one has none.
    const Item sword = Own(Sword, 4), plain = Own(Sword), stones = OwnSome(ReforgeStone, 9),
               others = OwnSome(OtherReforgeStone, 9);
    Open(Tab::Reforge);
    Ref<UpgradeCon_Reforge> panel = window->_UpgradeCon_Reforge;
    EXPECT_TRUE(IsListed(sword) && !IsGrey(sword));
    EXPECT_TRUE(IsGrey(plain)); // this sword can't be forged any further at its step
    window->ClickListItem(&window->GetListItem(plain->unique)->Object());
    EXPECT_TRUE(HasToast("UI.UICon.Item.Detail.Reforge.Max")); // the press says why
    // The panel refuses by itself, too, so the rule holds for a call that doesn't come through the
    // list.
    EXPECT_FALSE(panel->ClickEquipItem(plain->unique));
    EXPECT_TRUE(HasToast("UI.UICon.Item.Detail.Reforge.Max"));

    window->ClickListItem(sword);
    EXPECT_EQ(window->inventap, UICon_Upgrade::Unranked); // the tab that has the stones
    // The sword is of the second rank, so the stone for the third rank is listed but grey.
    EXPECT_TRUE(IsListed(stones) && !IsGrey(stones) && IsGrey(others));
}

TEST_F(EnhancementPanelsTest, AStoneForgesAnItemUpToItsStep) {
    const Item sword = Own(Sword, 4), stones = OwnSome(ReforgeStone, 9);
    Open(Tab::Reforge);
    Ref<UpgradeCon_Reforge> panel = window->_UpgradeCon_Reforge;
    // The sword goes first: choosing it turns the bag to the tab in which the stones are listed.
    for (const Item& item : {sword, stones}) window->ClickListItem(item);
    // The stones are locked after they were chosen, so the lock has to be checked again when the
    // button is pressed.
    stones->itemLock = ItemLock::Lock;
    window->ClickFuntionButton();
    EXPECT_TRUE(HasToast("UI.UpgradeCon.EnchantMaterial.Lock"));
    stones->itemLock = ItemLock::UnLock;
    // Forging costs 400 here. With 399 the text names both what he has and what he needs, and with
    // exactly 400 the request goes out.
    Game().money = 399;
    window->ClickFuntionButton();
    EXPECT_TRUE(IsTold(Words("UI.UpgradeCon.Money.Lack") + " (399 / 400)"));
    EXPECT_TRUE(Sent().Empty());
    Game().money = 400;
    window->ClickFuntionButton();
    ASSERT_EQ(Sent().Count(), 2); // the first message goes to the server's log
    Sent().RemoveAt(0);
    // The field of the message is signed and unique is not; the cast lets both sides be compared
    // as one type.
    EXPECT_EQ(Sent<CP_ITEM_REFORGE>().i64EquipmentUnique, static_cast<int64_t>(sword->unique));

    SP_ITEM_REFORGE answer;
    answer.i32Result = ENUM_ALL_ERROR_ITEM_REFORGE_MONEY; // after this refusal the panel works on as before
    Arrives(answer);
    EXPECT_FALSE(panel->b_BeingUpgrade);
    EXPECT_EQ(sword->_ForgeValue, 0);
    // Sword and stones are still chosen after the refusal, so a second press is enough.
    window->ClickFuntionButton();
    answer.i32Result = 0;
    // The forge value goes from 0 to 4, which is the step of the sword, so this one answer uses up
    // all the room there was.
    answer.i32Detail = 4;
    Arrives(answer);
    EXPECT_EQ(sword->_ForgeValue, 4); // the sword has changed, even if the player doesn't wait for the show
    EXPECT_TRUE(panel->b_BeingUpgrade);
    // The item changed as soon as the answer came, but the panel stays busy until the show is
    // over.
    App::RunFrames(200);
    EXPECT_FALSE(panel->b_BeingUpgrade);
    EXPECT_TRUE(HasToast("UI.UICon.Item.Detail.Reforge.Max")) << "that was the last step";
    // The finished sword leaves its place, while the stones stay chosen for another item.
    EXPECT_FALSE(panel->Equipment());
    EXPECT_EQ(panel->Stone(), stones);
}

TEST_F(EnhancementPanelsTest, AGemIsEngravedWhereTheServerSays) {
    const Item sword = OwnWithSockets(), gem = Own(FireStone);
    Open(Tab::FiveGemUpgrade);
    Ref<UpgradeCon_FiveSotrn> engraving = window->_UpgradeCon_FiveSotrn;
    window->ClickListItem(sword);
    window->ClickListItem(gem);
    engraving->ClickCurSlot(1);
    window->ClickFuntionButton();
    // Slots are counted from 0 in the window and from 1 in the request: slot 1 is sent as place 2.
    EXPECT_EQ(Sent<CP_FIVE_ELEMENT_ENCHANT>()._i32TargetPlace, 2);
    SP_FIVE_ELEMENT_ENCHANT engraved;
    engraved._stSaveInfo = RecordOf(sword);
    engraved._stSaveInfo._ui32Identity = ItemDetail::Sockets.Of(2);
    // The strength is stored one lower than it is shown: 3 becomes "+ 4" below. The 1 is the
    // second place, counted from 0.
    SocketStone{.Number = 2, .Strength = 3}.PutInto(engraved._stSaveInfo._ui32DetailThree, 1);
    Arrives(engraved);
    // The answer describes only the sword, so the client itself has to take the gem out of the
    // bag.
    EXPECT_FALSE(Game().inventoryItems_New.Contains(gem->unique)); // it was the last gem of its stack
    // The sword in the bag is a new object now, and the panel must hold that one and not the one
    // chosen before.
    EXPECT_EQ(engraving->Equipment(), Game().inventoryItems_New[sword->unique]);
    EXPECT_EQ(engraving->_iSelecedSlot, 1);
    EXPECT_EQ(engraving->SeletedSoketIcon->index, FireStone);
    EXPECT_NE(engraving->_Text_CurSeletedStornName->GetText().find("+ 4"), std::string::npos);
}

TEST_F(EnhancementPanelsTest, WhatIsWorkedIntoACuffCountsThoughItWasNotSeen) {
    const Item cuff = Own(Cuff), stones = OwnSome(CraftStone, 2);
    Open(Tab::Ring_Enchant);
    window->ClickListItem(stones);
    Sent().Clear();
    // The stone was chosen before the cuff, so the missing socket is the reason why the button
    // sends nothing.
    window->ClickListItem(cuff); // this cuff has no socket
    window->ClickFuntionButton();
    EXPECT_TRUE(Sent().Empty());
    cuff->_iSoketValue = 1;
    window->ClickListItem(cuff);
    window->ClickFuntionButton();
    EXPECT_EQ(Sent<CP_RING_ENCHANT>().i64ConsumptionUnique, static_cast<int64_t>(stones->unique));
    // The window closes while the request is still unanswered, and the new window has to know of
    // it.
    window->Close();
    Open(Tab::Ring_Enchant);
    window->ClickListItem(cuff);
    window->ClickListItem(Own(CraftStone + 1));
    window->ClickFuntionButton(); // the answer to the first request would be taken for that to this one
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.UpgradeCon.Ring.Reinforcing"));
    SP_RING_ENCHANT worked;
    worked._stSaveInfo = RecordOf(cuff);
    // The cuff in the bag is made anew from this record, so the record must repeat the socket.
    worked._stSaveInfo._ui32Identity = ItemDetail::Sockets.Of(1);
    // Two numbers are packed into one field: work 1 at step 2, for which the cuff gets the value
    // 30.
    worked._stSaveInfo._ui32DetailThree = ItemDetail::RingWork.Of(1) | ItemDetail::StepOfRingWork.Of(2);
    Arrives(worked);
    window->Close(); // before the result was shown
    // The stone of the first request is spent, not the one chosen since: of two, one is left.
    EXPECT_EQ(stones->qtx, 1);
    EXPECT_EQ(Game().inventoryItems_New[cuff->unique]->WorkOfRing->Value, 30);
    EXPECT_EQ(Game().inventoryItems_New[cuff->unique]->_iSoketValue, 1) << "or it could never be worked again";
}

TEST_F(EnhancementPanelsTest, AnElementIsGivenToAWeapon) {
    const Item sword = OwnWithSockets();
    Open(Tab::Upgrade);
    // The panel is reached from another tab of the open window, and sword and stone are chosen
    // only after the change.
    window->ClickMainTap(Tab::Element);
    window->ClickListItem(sword);
    window->ClickListItem(Own(WaterStone));
    window->ClickFuntionButton();
    Sent().RemoveAt(0); // a message for the server's log
    EXPECT_EQ(Sent<CP_ELEMENT_ENCHANT>().i64EquipmentUnique, static_cast<int64_t>(sword->unique));
}

// Whatever the panel, the item changes when the animation has come to it.
TEST_F(EnhancementPanelsTest, TheFullScreenPlaysForgingAndElements) {
    const Item sword = OwnWithSockets();
    // OwnWithSockets gives no step, and without one the sword would have no room for forging.
    sword->reinforcement = 4;
    // Makes one attempt on the full screen: chooses sword and stone, opens the stage for the
    // panel, lets it appear and confirms. The sword is looked up in the bag each time, because an
    // answer may have put a new object in its place.
    const auto tryOnStage = [&](const Ref<UpgradeCon_Stone>& panel, const Item& stone) {
        for (const Item& item : {Game().inventoryItems_New[sword->unique], stone}) window->ClickListItem(item);
        manager->ConfirmWin_UpgradeTry(panel, panel->_itemIcon_Equip);
        App::RunFrames(4);
        const auto stage = manager->Find<UICon_Confirm_UpgradeResult>(Kind::UICon_Confirm_UpgradeResult);
        stage->ClickConfirm();
        return stage;
    };
    Open(Tab::Reforge);
    const Ref<UpgradeCon_Stone> reforging = window->_UpgradeCon_Reforge;
    SP_ITEM_REFORGE forged;
    forged.i32Result = ENUM_ALL_ERROR_ITEM_REFORGE_MONEY;
    auto stage = tryOnStage(reforging, OwnSome(ReforgeStone, 9));
    Arrives(forged);
    // No frames run in between: the refusal itself has to close the stage and free the panel.
    EXPECT_FALSE(IsShown(stage) || reforging->b_BeingUpgrade) << "a refusal isn't played";
    forged.i32Result = SUCCESS;
    forged.i32Detail = 1;
    window->ClickMainTap(Tab::Upgrade);
    window->ClickMainTap(Tab::Reforge);
    stage = tryOnStage(reforging, OwnSome(ReforgeStone, 9));
    Arrives(forged);
    EXPECT_EQ(sword->_ForgeValue, 0);
    // The test fires the event of the animation itself. Before it the forge value is still 0
    // though the answer has arrived, and after it the value is 1.
    stage->AnimationEvent(UpgradeStage::Applies);
    EXPECT_EQ(sword->_ForgeValue, 1);
    EXPECT_EQ(stage->Text_Outcome->GetText(), Words("UI.UICon.Item.Detail.Reforge.Success"));
    EXPECT_FALSE(reforging->b_BeingUpgrade);
    stage->ClickConfirm();

    window->ClickMainTap(Tab::Element);
    stage = tryOnStage(window->_UpgradeCon_Element, Own(WaterStone));
    SP_ELEMENT_ENCHANT given;
    given._stSaveInfo = RecordOf(sword);
    Arrives(given);
    // The answer waits for the show: until then the bag keeps the old object.
    EXPECT_EQ(Game().inventoryItems_New[sword->unique], sword);
    // Closing the stage early must apply the waiting answer, or the element would be missing from
    // the bag.
    stage->Close();
    EXPECT_NE(Game().inventoryItems_New[sword->unique], sword) << "also for who leaves before";
}

// An item has either stones or emblems, for good. So the player knows it before the first stone.
TEST_F(EnhancementPanelsTest, StonesAndEmblemsExcludeEachOther) {
    const Item sword = OwnWithSockets(), withEmblems = OwnWithSockets();
    // This number alone tells of emblems. The sockets of this sword are as free as those of the
    // other.
    withEmblems->_ItemInfo_New.dwDetail = 1;
    Open(Tab::FiveGemUpgrade);
    const auto explains = [this](const char* key) { return window->_Text_Explain->GetText() == Words(key); };
    window->ClickListItem(&window->GetListItem(withEmblems->unique)->Object());
    EXPECT_TRUE(HasToast("UI.UpgradeCon.FiveSotrn.Emblems"));
    window->ClickListItem(sword);
    EXPECT_TRUE(explains("UI.UpgradeCon.FiveSotrn.First"));
    // A stone in the first socket is enough to change the text, although the slot pressed next,
    // the second, is still empty.
    sword->Stones[0].GemElement = 2;
    window->_UpgradeCon_FiveSotrn->ClickCurSlot(1);
    EXPECT_TRUE(explains("UI.UpgradeCon.FiveSotrn.About"));
}

TEST_F(EnhancementPanelsTest, RulesForOtherMaterials) {
    const Item sword = Own(Sword), other = Own(Sword), cuff = Own(Cuff), stones = OwnSome(UpgradeStone, 9);
    constexpr uint64_t Missing = 4711;
    using Panel = UpgradeCon_Ring;
    EXPECT_TRUE(Panel::GetItemRankCheck(sword->unique, other->unique));
    // An unknown first item sets no limit, but an unknown second one is refused.
    EXPECT_TRUE(Panel::GetItemRankCheck(Missing, sword->unique));
    EXPECT_FALSE(Panel::GetItemRankCheck(sword->unique, Missing));
    // With nothing chosen yet, or with 0 for no item, there is nothing to contradict, so both
    // calls agree.
    EXPECT_TRUE(Panel::CheckProperType_InEquip({}, stones->unique));
    EXPECT_TRUE(Panel::CheckProperType_InEquip({sword->unique}, 0));
    EXPECT_FALSE(Panel::CheckProperType_InEquip({sword->unique}, stones->unique)); // such stones are for jewellery
    EXPECT_TRUE(Panel::CheckProperType_InEquip({sword->unique}, cuff->unique));
    // The wanted step is the sum, kept between 0 and the highest step: -3 + 1 gives 0, 2 + 1 gives
    // 3, and 99 + 1 is cut to itemEnchantMax().
    EXPECT_EQ(Panel::GetWantedUpgradeValue(-3, 1), 0);
    EXPECT_EQ(Panel::GetWantedUpgradeValue(2, 1), 3);
    EXPECT_EQ(Panel::GetWantedUpgradeValue(99, 1), Game().itemEnchantMax());
}

TEST_F(EnhancementPanelsTest, AButtonLeadsFromJoiningToEngraving) {
    Open(Tab::Reforge);
    // The text lies inside the button, so its parent is what is shown, hidden and tapped.
    EXPECT_FALSE(window->_Text_InventoryButton->Object().Parent()->ActiveSelf());
    window->ClickMainTap(Tab::GemCombine);
    EXPECT_EQ(window->_Text_InventoryButton->GetText(), "오행석 각인");
    App::RunFrames(2);
    ASSERT_TRUE(Tap(window->_Text_InventoryButton->Object().Parent()));
    EXPECT_EQ(window->_iMainTabIndex, Tab::FiveGemUpgrade);
}

// Of equal stones the first tab of the bag brings the first and the second tab the last, but locked ones only if there
// are no others.
TEST_F(EnhancementPanelsTest, AStoneComesByItself) {
    const List<Item> usual{OwnSome(UpgradeStone, 9), OwnSome(UpgradeStone, 9), OwnSome(UpgradeStone, 9)},
        craft{OwnSome(CraftStone, 9), OwnSome(CraftStone, 9), OwnSome(CraftStone, 9)};
    Open(Tab::Upgrade);
    // Turns to a tab of the bag, lets the window pick a material and returns the unique number of
    // the stack it took.
    const auto brought = [&](UICon_Upgrade::BagTab tab) {
        window->ClickTapInventory(tab);
        window->SetMatterItem();
        return window->_ListItem_EnchantMaterial->OwnedUnique();
    };
    // With one stack locked at the end from which each tab picks, the choice moves on to the
    // middle stack in both.
    usual[0]->itemLock = craft[2]->itemLock = ItemLock::Lock;
    EXPECT_EQ(brought(UICon_Upgrade::Ranked), usual[1]->unique);
    EXPECT_EQ(brought(UICon_Upgrade::Unranked), craft[1]->unique);
    for (const Item& stone : usual) stone->itemLock = ItemLock::Lock;
    // When all are locked the lock no longer counts, and the first stack comes again.
    EXPECT_EQ(brought(UICon_Upgrade::Ranked), usual[0]->unique);
}

namespace {
// The player has stones of the lowest rank: some that he can join, and some that are locked.
class JoinedStonesTest : public EnhancementPanelsTest {
protected:
    static constexpr int Fires = 5, Waters = 3, Triple = UpgradeCon_GemCombine::Triple;
    // The integer division drops the rest: 5 + 3 = 8 stones make 2 triples, so 6 of them are used
    // and 2 are left.
    static constexpr int InTriples = (Fires + Waters) / Triple * Triple;
    void SetUp() override {
        EnhancementPanelsTest::SetUp();
        fire = OwnSome(FireStone, Fires);
        water = OwnSome(WaterStone, Waters);
        // If the locked stones were counted, there would be 17 and the press would choose 15
        // instead of 6.
        OwnSome(FireStone, 9)->itemLock = ItemLock::Lock;
        Open(Tab::GemCombine);
        panel = window->_UpgradeCon_GemCombine;
    }
    // Leaves seven stones staged: six from the press, one taken back, two added. The ASSERT ends
    // only this method, so callers wrap it in ASSERT_NO_FATAL_FAILURE to stop as well.
    void ChooseOneTooMany() {
        panel->ClickWantSequence();
        panel->ClickArr_ItemIcon(0); // takes one back
        for (int i = 0; i < 2; ++i) panel->ClickMaterialItem(water->unique);
        ASSERT_EQ(panel->Staged.Count(), InTriples + 1);
    }

    Item fire, water;
    Ref<UpgradeCon_GemCombine> panel;
};
} // namespace

TEST_F(JoinedStonesTest, TriplesOfTheLowestRankAreChosenWithOnePress) {
    const Item better = OwnSome(FireStone + NextRank, 9), best = OwnSome(FireStone + 2 * NextRank, 9);
    // A stone two ranks above FireStone is already the best, so it is refused even while nothing
    // is staged.
    EXPECT_FALSE(panel->ClickMaterialItem(best->unique));
    EXPECT_TRUE(panel->Staged.Empty()) << "there is nothing better";
    panel->ClickWantSequence();
    EXPECT_EQ(panel->Staged.Count(), InTriples);
    EXPECT_EQ(fire->qtx, Fires) << "the stones stay in the bag until the server agrees";
    // Stones of the lowest rank are staged, and a stone of the next rank can't join them.
    EXPECT_FALSE(panel->ClickMaterialItem(better->unique));
    EXPECT_TRUE(HasToast("UI.UpgradeCon.GemCombine.Compose.Able"));
}

TEST_F(JoinedStonesTest, OnlyWholeTriplesAreSent) {
    ASSERT_NO_FATAL_FAILURE(ChooseOneTooMany());
    window->ClickFuntionButton();
    const auto asked = Sent<CP_FIVE_ELEMENTAL_COMBINE>();
    // The stones are of two kinds, so their counts fill two entries. Only the sum matters: 6 of
    // the 7 staged.
    EXPECT_EQ(asked._i32MaterialCount[0] + asked._i32MaterialCount[1], InTriples);
}

TEST_F(JoinedStonesTest, OnlyTheStonesInViewStay) {
    ASSERT_NO_FATAL_FAILURE(ChooseOneTooMany());
    panel->CombineEnd();
    // Two triples go and the seventh stone stays. It is a water stone, as these were added last.
    EXPECT_EQ(panel->Staged, List<uint64_t>{water->unique});
}

TEST_F(JoinedStonesTest, ARefusalTakesNothingAndASuccessTheTriples) {
    ASSERT_NO_FATAL_FAILURE(ChooseOneTooMany());
    window->ClickFuntionButton();
    SP_FIVE_ELEMENTAL_COMBINE answer;
    answer._i32Result = ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    Arrives(answer);
    // After a refusal the choice and the bag are as before, so the next press can send the same
    // stones again.
    EXPECT_EQ(panel->Staged.Count(), InTriples + 1);
    EXPECT_EQ(fire->qtx + water->qtx, Fires + Waters);

    window->ClickFuntionButton();
    constexpr int Made = InTriples / Triple;
    constexpr uint64_t TheirStack = 4711;
    answer._i32Result = 0;
    for (int i = 0; i < Made; ++i) {
        answer._i32ResultIndex[i] = WaterStone + NextRank;
        // Both new stones name the same stack, so they have to be added up to 2 there and not
        // replace each other.
        answer._i64ResultUnique[i] = TheirStack;
    }
    Arrives(answer);
    // Of the 8 stones 6 are used, and the seventh that was staged is one of the 2 that remain.
    EXPECT_EQ(fire->qtx + water->qtx, Fires + Waters - InTriples);
    EXPECT_EQ(panel->Staged.Count(), 1);
    EXPECT_EQ(Game().inventoryItems_New[TheirStack]->qtx, Made);
}

TEST_F(EnhancementPanelsTest, StonesThatALateAnswerTakesCantBeJoinedAgain) {
    const Item stones = OwnSome(FireStone, 9);
    Open(Tab::GemCombine);
    Ref<UpgradeCon_GemCombine> panel = window->_UpgradeCon_GemCombine;
    panel->ClickWantSequence();
    ASSERT_EQ(panel->Staged.Count(), 9);
    window->ClickFuntionButton();
    EXPECT_TRUE(window->BlockPanel->ActiveSelf());
    // No answer comes during these frames, and the window must not stay blocked for good.
    App::RunFrames(12, 1);
    EXPECT_FALSE(window->BlockPanel->ActiveSelf()) << "the player goes on";
    // The late answer still belongs to the request: it takes the nine stones from the bag and from
    // the choice, so that they can't be sent a second time.
    Arrives(SP_FIVE_ELEMENTAL_COMBINE());
    App::RunFrames(Arrived);
    EXPECT_FALSE(Game().inventoryItems_New.Contains(stones->unique));
    EXPECT_TRUE(panel->Staged.Empty());
}

TEST_F(EnhancementPanelsTest, ARepairCanFail) {
    const Item sword = Own(Sword, 3), stones = OwnSome(UpgradeStone, 9);
    sword->bDamage = true;
    Open(Tab::Repair);
    Ref<UpgradeCon_Repair> panel = window->_UpgradeCon_Repair;
    EXPECT_TRUE(IsShown(window->_ListItem_RepairMaterial)) << "before an item is chosen, too";
    window->ClickListItem(sword);
    // The stones were not pressed: choosing the sword brought them.
    EXPECT_EQ(panel->Material(), stones);
    SP_WOUND_ITEM_REPAIR answer;
    answer.i64RestoreUnique = sword->unique;
    // Success comes last because it takes the sword out of the panel; after each failure the sword
    // stays and the next press works without a new choice. The braces turn the codes into int,
    // since the list needs one common type.
    for (int result : {int{ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL}, int{ENUM_ALL_ERROR_FAILED}, 0}) {
        SCOPED_TRACE(result);
        Sent().Clear();
        window->ClickFuntionButton();
        EXPECT_TRUE(Sent().Empty()); // nothing is sent while the hammer swings
        App::RunFrames(150);
        EXPECT_EQ(Sent<CP_WOUND_ITEM_REPAIR>().i64MaterialUnique, stones->unique);
        answer.i32Result = result;
        Arrives(answer);
        // The result has its own show, and only after it is the panel free for the next try.
        App::RunFrames(120);
        EXPECT_FALSE(panel->b_BeingUpgrade);
        EXPECT_EQ(panel->Target(), result == 0 ? nullptr : sword);
    }
    EXPECT_FALSE(sword->bDamage);
    EXPECT_EQ(panel->_Text_EquipName->GetText(), "") << "there is nothing left to choose";
}
