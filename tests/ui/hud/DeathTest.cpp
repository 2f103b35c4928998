// Death: the ways back to life, and buying back what was lost.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Toggle.h"
#include "game/records/Social.h"
#include "game/texts/PlayerText.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/death/ListItem_Restore_New.h"
#include "ui/hud/death/UICon_Death.h"
#include "ui/hud/death/UICon_Restore.h"
#include "ui/hud/death/UIcon_Death_PartyDungeon.h"
#include "ui/items/ListItem_Item_S.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"

namespace {
using Kind = enum_UICon;

class DeathTest : public ItemsFixture {
protected:
    static constexpr uint32_t Wolf = 77;
    enum { Level = 0, Agility = 2 }; // of what experience was lost: StatType2914K
    void PutWolf() {
        auto npc = SceneObject::Create("Wolf")->AddComponent<NPC>();
        npc->myType = CharacterType::NPC;
        npc->npcInfo = std::make_shared<NPCInfo>();
        npc->npcInfo->Index = 2004;
        Game()._FieldObjectManage->liveFieldDic.Add(Wolf, npc);
    }
    void Lose(uint32_t id, int64_t exp, int of = Level) {
        Game().dicRestoreExp.Add(
            id, std::make_shared<RestoreExpData>(RestoreExpData{.iLossExp = exp,
                                                                .iLossExpType = of,
                                                                .iLimitTime = Game().GetTImestampNowRealTime() + 3700,
                                                                .iCashCost = 12,
                                                                .iCoinCost = 345,
                                                                .uUid = id}));
    }
};
} // namespace

TEST_F(DeathTest, TheScreenTellsWhoKilledAndWhatWasLost) {
    PutWolf();
    auto screen = Open<UICon_Death>(Kind::UICon_Death);
    screen->Set(Wolf, "<size=99>또 보자", 0, 0, {});
    EXPECT_EQ(screen->Text_Message->GetText(), PlayerText("<size=99>또 보자")) << "the killer has typed it";
    EXPECT_EQ(screen->Text_Name->GetText(), "잿빛 늑대에게 쓰러졌습니다.");
    EXPECT_EQ(screen->Text_LevelDown->GetText(), "경험치 손실 없음");
    EXPECT_FALSE(Game().restore || screen->LostItemListCon->ActiveSelf());

    // One unknown item, then one that is known: the box goes by the first.
    std::vector<RestoreItem> lost(7);
    lost[0].ItemInfo.iIndex = WoodenSword;
    lost[0].ItemInfo.i64unique = Own(WoodenSword)->unique;
    screen->Set(Wolf + 1, "", 0, 0, lost);
    EXPECT_EQ(screen->Text_Name->GetText(), "");
    EXPECT_TRUE(Game().restore && screen->LostItemListCon->ActiveSelf());
    EXPECT_FALSE(screen->Arr_listItem_Item_s[1]->Object().ActiveSelf());
}

TEST_F(DeathTest, TheWayBackStaysOpenUntilItWasTaken) {
    auto screen = Open<UICon_Death>(Kind::UICon_Death);
    screen->Set(Wolf, "", 0, 0, {});
    manager->EscapeController();
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Death)) << "the back key chooses no way for him";
    screen->Text_SafePlace->SetText("1초 뒤 우리 편 진영에서 일어납니다."); // as in a siege
    EXPECT_TRUE(Tap(screen->Object().FindBelow("Button_Resurrection")));
    EXPECT_EQ(Sent<CP_Resurrection>().iType, CP_Resurrection::AtSafePlace);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Death));
    // Refused, the dead can ask again.
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    own->myType = CharacterType::YOU;
    own->deadOrAlive = DeadOrAlive::DEAD;
    Requests::EndAll(RequestEnd::Refused);
    App::RunFrames(6);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Death));
    EXPECT_EQ(screen->Text_SafePlace->GetText(), "안전한 곳에서 깨어납니다.");
}

TEST_F(DeathTest, TheScreenComesWhateverWasLost) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    own->myType = CharacterType::YOU;
    own->deadOrAlive = DeadOrAlive::DEAD;
    const auto isThereAfter = [&](int seconds) {
        for (int i = 0; i < seconds; ++i) App::RunFrame(1);
        return manager->IsUIConActive(Kind::UICon_Death);
    };
    KeepWayBackToLife();
    EXPECT_FALSE(isThereAfter(3)) << "it still falls";
    EXPECT_TRUE(isThereAfter(5));
    manager->CloseUI(Kind::UICon_Death);
    EXPECT_TRUE(isThereAfter(8));
    manager->CloseUI(Kind::UICon_Death);
    own->deadOrAlive = DeadOrAlive::ALIVE;
    EXPECT_FALSE(isThereAfter(8));
}

TEST_F(DeathTest, APartyDungeonLetsWait) {
    PutWolf();
    auto screen = Open<UIcon_Death_PartyDungeon>(Kind::UICon_Death_PartyDungeon);
    Ref<SceneObject> button = &screen->Image_Btn_Resurrection->Object();
    screen->Setting(Wolf);
    EXPECT_EQ(screen->Text_Name->GetText(), "잿빛 늑대에게 쓰러졌습니다.");
    App::RunFrame(0.1);
    EXPECT_EQ(screen->Text_RemainSecond->GetText(), "29초 후 부활할 수 있습니다.");
    manager->EscapeController();
    manager->AllUIClose(false); // as other windows do
    EXPECT_TRUE(screen->Object().ActiveSelf()) << "nothing else leads back to life";
    for (int i = 0; i < 29; ++i) App::RunFrame(1);
    EXPECT_EQ(screen->Text_RemainSecond->GetText(), "부활할 수 있습니다.");
    EXPECT_FALSE(button->GetComponent<Button>()->Interactable());
    App::RunFrame(1);
    EXPECT_TRUE(Tap(button));
    Sent<CP_PARTY_DUNGEON_RESSURCETION>();
    screen->Setting(Wolf + 1); // who is gone
    EXPECT_EQ(screen->Text_Name->GetText(), "");
}

TEST_F(DeathTest, LossesAreBoughtBackForWhatThePlayerChooses) {
    Game().money = 1000;
    Lose(7, 1234);
    Lose(8, 50, Agility);
    auto window = Open<UICon_Restore>(Kind::UICon_Restore);
    Sent<CP_RestoreInfo>();
    Requests::EndAll(RequestEnd::Answered);
    window->ReceiveRestoreList();
    const auto& rows = window->list_RestoreEXP;
    EXPECT_EQ(rows[0]->Text_Name->GetText().substr(0, 6), "1,234(");
    EXPECT_EQ(rows[0]->Text_Cost->GetText(), "12");
    EXPECT_EQ(rows[0]->Text_Time->GetText(), "1시간 1분 남음");
    EXPECT_EQ(rows[1]->Text_TypeName->GetText(), "민첩");
    EXPECT_FALSE(rows[2]->Object().ActiveSelf());

    EXPECT_TRUE(Tap(&window->Toggle_Goods->Object())); // coins bring back less
    EXPECT_FALSE(window->Toggle_Silver->IsOn());
    EXPECT_EQ(rows[0]->Text_Name->GetText().substr(0, 4), "987(");
    EXPECT_EQ(rows[0]->Text_Cost->GetText(), "345");
    EXPECT_TRUE(Tap(&rows[1]->Object()));
    EXPECT_TRUE(Tap(&window->Button_Restore->Object()));
    App::RunFrames(Arrived);
    EXPECT_EQ(SceneObject::Find("_Text_Content")->GetComponent<Text>()->GetText(),
              "복구되는 경험치: 40 (잃은 양의 80%)");
    EXPECT_TRUE(Tap(SceneObject::Find("Button_Confirm")));
    auto wish = Sent<CP_Restore>();
    EXPECT_EQ(wish.u64ItemUnique, 8u);
    EXPECT_FALSE(wish.bRuby);
}

TEST_F(DeathTest, FreeRestoresAskNoPrice) {
    Game().freeRestoreExpCnt = 1;
    Lose(7, 100);
    auto window = Open<UICon_Restore>(Kind::UICon_Restore);
    window->ReceiveRestoreList();
    Sent().Clear();
    Requests::EndAll(RequestEnd::Answered);
    EXPECT_FALSE(window->Toggle_Goods->Object().ActiveSelf());
    EXPECT_EQ(window->list_RestoreEXP[0]->Text_Cost->GetText(), "무료 복구");
    EXPECT_TRUE(Tap(&window->Button_Restore->Object()));
    App::RunFrames(Arrived);
    EXPECT_TRUE(Tap(SceneObject::Find("RightBtn")));
    EXPECT_TRUE(Sent<CP_Restore>().bRuby);
}

TEST_F(DeathTest, ItemsCostWhatIsShownAlsoAfterARefusedFreeRestore) {
    Game().freeRestoreExpCnt = 1;
    Game().money = 1000;
    Game().inventoryCnt = 10;
    Lose(7, 100);
    const auto item = Own(WoodenSword);
    Game().inventoryItems_New.Remove(item->unique);
    Game().dicRestoreItem.Add(item->unique, std::make_shared<RestoreItemData>(
                                                RestoreItemData{.iLimitTime = Game().GetTImestampNowRealTime() + 3700,
                                                                .iCoinCost = 345,
                                                                .iCashCost = 12,
                                                                .LiveData = item}));
    auto window = Open<UICon_Restore>(Kind::UICon_Restore);
    window->ReceiveRestoreList();
    window->ClickTabBtn(ItemTab);
    Requests::EndAll(RequestEnd::Answered);
    EXPECT_TRUE(window->Toggle_Goods->IsOn()) << "items come back whole for coins";
    EXPECT_EQ(window->list_RestoreITEM[0]->Text_Cost->GetText(), "345");
    window->ClickTabBtn(ExpTab);
    EXPECT_TRUE(window->Toggle_Silver->IsOn());
    window->Restore_ConfirmRecive(true);
    Requests::EndAll(RequestEnd::Answered);
    window->ClickTabBtn(ItemTab);
    window->ClickRestore();
    App::RunFrames(6);
    Sent().Clear();
    ASSERT_TRUE(Tap(SceneObject::Find("Button_Confirm")));
    EXPECT_FALSE(Sent<CP_Restore>().bRuby);
}

TEST_F(DeathTest, ExpiredLossesLeaveTheList) {
    Lose(7, 100);
    Game().dicRestoreExp[7]->iLimitTime = Game().GetTImestampNowRealTime();
    auto window = Open<UICon_Restore>(Kind::UICon_Restore);
    window->ReceiveRestoreList();
    window->ClickTabBtn(ItemTab);
    window->ClickTabBtn(ExpTab);
    EXPECT_FALSE(window->list_RestoreEXP[0]->Object().ActiveSelf());
    EXPECT_TRUE(window->_Obj_NoneList->ActiveSelf());
    EXPECT_FALSE(window->Button_Restore->Interactable());
}

TEST_F(DeathTest, WhatIsBoughtBackIsWornAgainWhereverThatWasDone) {
    manager->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
    me->_Job = JOB_TYPE::SWORDMAN;
    const auto sword = Own(WoodenSword);
    Sent().Clear();
    SP_Restore answer;
    answer.iType = ItemTab;
    answer.u64ItemUnique = sword->unique;
    Arrives(answer);
    EXPECT_EQ(Sent<CP_Equip>().u64ItemUnique, sword->unique);
}
