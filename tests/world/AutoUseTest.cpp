// Skills and potions that are used automatically.
#include "world/ControlTest.h"

#include "GivenStats.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "map/MapInfo.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/World.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "world/auto/AutoManager.h"

// Checks when attacks, picking up and potions go by themselves, judged by the messages that are
// sent and by what the player is told. SetUp puts an AutoManager beside the main screen.
// LearnAttacks fills the skill tables and the quick slots, and DrinksBelow prepares the bag and
// the settings for potions. Helpers such as AttackFor and DrinksAt clear the list of sent
// messages, let time pass, and leave the new messages for HasSent and CastOn. A test therefore has
// to ask right after the helper it means.
class AutoUseTest : public ControlTest {
protected:
    void SetUp() override {
        ControlTest::SetUp();
        SettingsArrive();
        // The game's own pointer and the fixture share one manager, so what the tests start is
        // also what the game finds.
        Game().AutoManager_ = automatic = screen->Object().AddComponent<AutoManager>();
    }
    static constexpr int FirstAttack = 11;
    // The player learns these attacks, and the bar uses them automatically. Their numbers begin with FirstAttack.
    void LearnAttacks(std::span<_TextData_SKillInfo_New> skills) {
        // The first skill gets number 11 and slot 0, the second 12 and slot 1.
        for (size_t i = 0; i < skills.size(); ++i) {
            const int index = FirstAttack + static_cast<int>(i);
            skills[i].iSkill_Index = index;
            skills[i].iSkill_Level = 1;
            skills[i].iSkill_Target = ToInt(SkillTarget::Anybody);
            skills[i].iSkill_Job = -1; // for every class
            skills[i]._SkillDetailType = SkillType_New::Attack;
            auto& table = TextDataHolder::GetTextData_SKillInfo();
            // The table keeps the address of the caller's record. The record has to live as long
            // as the skill is used, and a test may still change it after learning.
            table.m_dicTextData_SKillInfo_New.Ensure(index).Add(1, &skills[i]);
            table.m_dicTextData_SKillInfo_FirstLevel.Set(index, 1);
            // Learning comes after the table rows, so that the skill can be found there by its
            // number.
            Learn(index);
            auto slot = std::make_shared<QuickSlot_Info>();
            slot->iType = SlotContent::Skill;
            slot->iIndex = index;
            slot->iAutoUse = 1;
            Game().quickSlotItem.Set(static_cast<int>(i), slot);
        }
    }
    // He learns one attack, which reaches two tiles.
    void LearnAttack() {
        attack.Skill_RangeTile = 2;
        LearnAttacks({&attack, 1});
    }
    // Holds the button for the attack for a while, and forgets what was sent before.
    void AttackFor(const Ref<Clickable>& foe) {
        // Tests call this several times in a row. The old messages, state and target are dropped,
        // so that the result belongs to this foe alone.
        network->Sent.Clear();
        control->AllStateClear();
        control->SetClickedTarget_New(foe);
        control->AttackToggle_New(true);
        Pass(2);
    }
    template <typename Record>
    bool HasSent() const {
        return !network->SentOf<Record>().Empty();
    }
    // On whom the first attack was cast.
    uint32_t CastOn() const {
        const List<CP_Skill> casts = network->SentOf<CP_Skill>();
        // Without a cast the answer is 0, which no test uses as the number of a character.
        if (casts.Empty()) return Nobody;
        EXPECT_EQ(casts[0].iSkillIndex, uint32_t{FirstAttack});
        return casts[0].dwFieldUnique;
    }
    // Puts so many pieces of this test's item into the bag.
    static std::shared_ptr<ItemLiveData_New> PutIntoBag(int count) {
        auto things = std::make_shared<ItemLiveData_New>();
        things->index = Thing;
        things->unique = InBag;
        things->qtx = count;
        // The place in the bag is fixed, so another call replaces the pile and doesn't add to it.
        Game().inventoryItems_New.Set(InBag, things);
        return things;
    }
    // He drinks potions by himself below so many per cent of his life, which is 1000.
    void DrinksBelow(uint32_t percent) {
        // The bag, the kind of item and the settings are all ready before the manager starts. With
        // a highest life of 1000, 50 per cent means 500.
        PutIntoBag(20);
        item.iItem_DetailType = ToInt(ItemDetailType::HEALTHPOTION);
        item.iItem_Job = item.AllOlderJobs;
        Game().mainHpIndex = Thing;
        Settings::Convenience_HpPotionAutoUse.Write(true);
        Settings::Convenience_HpPotionPercent.Write(percent);
        GivenStats::MaxHp() = 1000;
        automatic->AutoStart();
    }
    bool DrinksAt(int life) {
        own->currentHP = life;
        // A potion drunk at an earlier life must not count for this one. A second is enough for
        // the manager to act.
        network->Sent.Clear();
        Pass(1);
        return HasSent<CP_ItemUse>();
    }

    static constexpr uint64_t InBag = 33;
    static constexpr uint32_t Nobody = 0;
    Ref<AutoManager> automatic;
    _TextData_SKillInfo_New attack;
};

TEST_F(AutoUseTest, SkillsWaitingForEachOtherDontHoldUpAPickUp) {
    _TextData_SKillInfo_New skills[2];
    // Both attacks are set to automatic use, so there is always one that could go before the
    // pick-up.
    LearnAttacks(skills);
    constexpr uint32_t Loot = 10;
    Drops(Loot, {101, 100});
    control->SetClickedTarget_New(Field().liveFieldDic[Loot]);
    control->ItemPickUpToggle(true);
    // No time has passed, so the request must go out with the press itself, and no attack may be
    // waiting in its stead.
    const List<CP_FieldItem_Pickup> asked = network->SentOf<CP_FieldItem_Pickup>();
    ASSERT_FALSE(asked.Empty());
    EXPECT_EQ(asked[0].uFieldUnique, Loot);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 0);
}

TEST_F(AutoUseTest, AFullBagLetsTheButtonForPickingUpGo) {
    constexpr uint32_t Loot = 10;
    // The bag has no places at all. The target and the button must both be let go, or he would try
    // without end.
    Game().inventoryCnt = 0;
    Drops(Loot, {101, 100});
    control->SetClickedTarget_New(Field().liveFieldDic[Loot]);
    control->ItemPickUpToggle(true);
    EXPECT_FALSE(control->GetClickedTarget());
    EXPECT_FALSE(control->PickUpButtonStatus());
}

TEST_F(AutoUseTest, AttackSkillsHitPlayersWhoMayBeFought) {
    constexpr uint32_t Foe = 9;
    const std::string isSafe = "안전지대에서는 공격 및 디버프 스킬 사용이 불가합니다.";
    InnerMapInfo& place = EnterMap().InnerMapInfo_[0];
    ShowMessages();
    own->_Job = JOB_TYPE::SWORDMAN;
    own->IsPkOn = true;
    LearnAttack();
    const Ref<PC> stranger = Stranger(Foe, 101, 100);
    AttackFor(stranger);
    EXPECT_EQ(CastOn(), Foe);

    // The cast from before is forgotten, so that the next attack starts without a skill in
    // waiting.
    Game().i32_ToBeUsedAtkSID = 0;
    place.PVP = enum_PVP::SafeGround;
    AttackFor(stranger);
    // On safe ground the automatic attack sends nothing and stays silent, as the player didn't ask
    // for this skill.
    EXPECT_FALSE(HasSent<CP_Skill>() || IsTold(isSafe)) << "nobody has pressed it";
    // With true as the last argument the same refusal is also shown to him.
    EXPECT_FALSE(Game().networkMain->CheckCanUseSkill(FirstAttack, 1, true));
    EXPECT_TRUE(IsTold(isSafe));

    place.PVP = enum_PVP::NormalGround;
    JoinParty(*stranger);
    // Here a skill is waiting, as if the player had chosen it. He is told why it fails, and no
    // plain blow is sent in its place either.
    Game().i32_ToBeUsedAtkSID = FirstAttack;
    AttackFor(stranger);
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("SYSTEM.CANT.ATTACK.PARTY")));
    EXPECT_FALSE(HasSent<CP_Skill>() || HasSent<CP_Attack>()) << "nor is the server asked again and again";
}

TEST_F(AutoUseTest, OnlyWhoCastsIsToldThatTheBagIsFull) {
    constexpr uint32_t Prey = 8;
    const std::string isFull = "가방 공간이 부족합니다.";
    ShowMessages();
    own->_Job = JOB_TYPE::SWORDMAN;
    LearnAttack();
    control->SetClickedTarget_New(Hare(Prey, 101, 100));
    // There is room in the bag still, so nothing stands against the cast and the answer is empty.
    EXPECT_FALSE(CombatRequests::WhyNotUseSkill(FirstAttack, 1));
    Game().i32_ToBeUsedAtkSID = FirstAttack;
    Game().inventoryCnt = 0;
    // WhyNotUseSkill just answers. It shows no message and leaves the waiting skill alone, so it
    // can be asked often. CheckCanUseSkill below does tell the player and drops the skill.
    EXPECT_EQ(CombatRequests::WhyNotUseSkill(FirstAttack, 1).Why, SkillRefusal::FullBag);
    EXPECT_FALSE(IsTold(isFull));
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, FirstAttack);
    EXPECT_FALSE(Game().networkMain->CheckCanUseSkill(FirstAttack, 1, true));
    EXPECT_TRUE(IsTold(isFull));
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 0);
}

TEST_F(AutoUseTest, WhoFightsWithSkillsOnlyWaitsForThem) {
    constexpr uint32_t Prey = 8;
    const Ref<NPC> hare = Hare(Prey, 101, 100);
    // Changes the class, attacks for a while and tells whether a plain blow was sent.
    const auto strikes = [&](PCJob job) {
        own->_Job = JOB_TYPE{ToInt(job)};
        AttackFor(hare);
        return HasSent<CP_Attack>();
    };
    EXPECT_TRUE(strikes(PCJob::Magician));
    Settings::Attack_OnlySkills.Write(true);
    // He has no skill yet, so with this setting he does nothing at all.
    EXPECT_FALSE(strikes(PCJob::Magician));
    EXPECT_TRUE(strikes(PCJob::Archer)) << "whose plain blows are always wanted";
    LearnAttack();
    // Now there is a skill to cast, and it takes the place of the plain blow. CastOn still sees
    // the messages of this last attack.
    EXPECT_FALSE(strikes(PCJob::Magician));
    EXPECT_EQ(CastOn(), Prey);
}

TEST_F(AutoUseTest, WhatHealsByItselfDoesntWaitForWounds) {
    EnterMap();
    own->_Job = JOB_TYPE::DOCTOR;
    GivenStats::MaxHp() = own->currentHP = 100; // he is unhurt
    LearnAttack();
    // The skill is turned from an attack into a healing one for the party after it was learnt,
    // which works because the table holds this same record.
    attack._SkillDetailType = SkillType_New::Special;
    attack.iSkill_Target = ToInt(SkillTarget::Party);
    attack.SkillEffectList = {{Skill_Option_Harvolen::RECOVERY_HP}};
    automatic->QuickSlotAuto();
    // Nobody else is in his party, so he casts it on himself, though his life is full.
    EXPECT_EQ(CastOn(), Own);
}

TEST_F(AutoUseTest, PotionsAreDrunkBelowTheChosenPart) {
    DrinksBelow(50);
    // The limit is 500, so 510 is still enough and 490 is not.
    EXPECT_FALSE(DrinksAt(510));
    EXPECT_TRUE(DrinksAt(490));
    Game().inventoryItems_New.Remove(InBag);
    EXPECT_FALSE(DrinksAt(490));
    // The manager wasn't started again. It has to notice the new potion by itself after the bag
    // was empty.
    PutIntoBag(1);
    EXPECT_TRUE(DrinksAt(490)) << "he has bought another one";
}

TEST_F(AutoUseTest, WhoIsUnhurtNeverDrinks) {
    constexpr uint32_t AsHighAsItsBitsGo = 127;
    DrinksBelow(AsHighAsItsBitsGo);
    // 127 per cent of 1000 is 1270, so even full life lies below the limit. A potion would be
    // wasted, and none is drunk until something is missing.
    EXPECT_FALSE(DrinksAt(1000));
    EXPECT_TRUE(DrinksAt(980));
}

TEST_F(AutoUseTest, WhoIsStunnedIsNotToldThatHeCannotDrink) {
    ShowMessages();
    DrinksBelow(50);
    // His life is at a tenth, far below the half. While he is stunned nothing is sent and nothing
    // is said, and once he is free he drinks.
    for (const STUN state : {STUN::STUN, STUN::NONE}) {
        control->StunNow(state);
        EXPECT_EQ(DrinksAt(100), state == STUN::NONE);
        EXPECT_FALSE(IsTold(GameMain::GetTranslationFile("UI.ITEM.USE.ERROR.MSG")));
    }
}

TEST_F(AutoUseTest, WhoDrinksHisLastPotionIsTold) {
    Game().mainHpIndex = Thing;
    GivenStats::MaxHp() = own->currentHP = 1000;
    ShowMessages();
    item.strItem_Name = "탕약";
    // The messages are counted and not just looked for, so a second one would be noticed too.
    const auto timesTold = [&] {
        return std::ranges::count(Toasts(), GameMain::GetTranslationFile("UI.POTION.GONE", "<ITEM>", "탕약"));
    };
    // Lets a pile disappear, with or without word that the item was used. The second before gives
    // the manager time to see how many there were.
    const auto vanish = [](int held, bool isDrunk) {
        PutIntoBag(held);
        Pass(1);
        if (isDrunk) ItemRules::ItemUsed.Fire(Thing);
        Game().inventoryItems_New.Remove(InBag);
        Pass(1);
    };
    automatic->AutoStart();
    vanish(2, false);
    EXPECT_EQ(timesTold(), 0) << "the player has put them away";
    vanish(1, false);
    EXPECT_EQ(timesTold(), 0) << "the last one went into the storage";
    // Both are needed for the message: one piece was left, and it was used.
    vanish(1, true);
    EXPECT_EQ(timesTold(), 1);
}

TEST_F(AutoUseTest, EnergyDoesNotRunOutWithoutAWord) {
    LearnAttack();
    PutIntoBag(20);
    Game().mainMpIndex = Thing;
    GivenStats::MaxMp() = 100;
    ShowMessages();
    const auto isTold = [] { return IsTold(GameMain::GetTranslationFile("UI.ENERGY.EMPTY_AUTO_OFF")); };
    automatic->AutoStart();
    own->currentMP = 60;
    Pass(1);
    EXPECT_FALSE(isTold());
    // With 5 of 100 left the energy is nearly gone, but potions are switched on and in the bag, so
    // there is nothing to tell yet.
    Settings::Convenience_MpPotionAutoUse.Write(true);
    own->currentMP = 5;
    Pass(1);
    EXPECT_FALSE(isTold()) << "it is drunk for";
    // Nothing but the setting changes, and now he is told.
    Settings::Convenience_MpPotionAutoUse.Write(false);
    Pass(1);
    EXPECT_TRUE(isTold());
}

TEST_F(AutoUseTest, ACurseOnlyPausesSkillsThatCastThemselves) {
    const int cursed = static_cast<int>(_TextData_SpecialSkill::BitOf(e_StateModifiers::Curse));
    LearnAttack();
    automatic->AutoStart();
    // The bit is set first and the change is reported after it, as the state itself is kept in the
    // bits.
    own->Debuff_Bit |= cursed;
    own->DebuffProces(e_StateModifiers::Curse);
    Pass(0.4);
    // The slot's own mark is switched off while the curse lasts.
    EXPECT_EQ(Game().quickSlotItem[0]->iAutoUse, 0);
    // The bit is simply removed and nothing is reported. The manager must see by itself that the
    // curse is over and restore the mark.
    own->Debuff_Bit &= ~cursed; // as when the curse ends in any way
    Pass(0.4);
    EXPECT_EQ(Game().quickSlotItem[0]->iAutoUse, 1);
}
