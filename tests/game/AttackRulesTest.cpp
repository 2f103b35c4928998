// Whom the player may attack, by a blow, a skill or the automatic hunt.
#include "game/rules/AttackRules.h"

#include "GameTest.h"
#include "game/records/QuestRecords.h"
#include "game/records/SocialRecords.h"
#include "game/rules/SiegeRules.h"
#include "map/PlainMap.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/World.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

// The own character, a stranger and an NPC, on a map where players may be fought.
class AttackRulesTest : public GameTest {
protected:
    static constexpr int Wolf = 2001, WantedWolf = 2002; // kinds of NPCs; a quest asks for the second one

    // The order matters: the map must be there before Ground() refers to its first area, and the
    // NPC needs its info before SetIndex writes to it.
    void SetUp() override {
        GameTest::SetUp();
        GameMain& game = Game();
        game.playerControl = game.Object().AddComponent<PlayerControl>();
        map = StandOnMap(1);
        Ground() = enum_PVP::NormalGround;
        // The rules learn who the own character is from the field's manager, so it is entered
        // there as well.
        own = game._FieldObjectManage->myPC = Stands<PC>(70, CharacterType::YOU);
        stranger = Stands<PC>(9, CharacterType::PC);
        npc = Stands<NPC>(8, CharacterType::NPC);
        npc->npcInfo = std::make_shared<NPCInfo>();
        SetIndex(Wolf);
    }
    template <typename Kind>
    static Ref<Kind> Stands(uint32_t unique, CharacterType type) {
        const Ref<Kind> who = SceneObject::Create("Somebody")->AddComponent<Kind>();
        who->unique = unique;
        who->myType = type;
        return who;
    }
    // The NPC and its row in the table must bear the same index, or the rules would look up
    // nothing for it. Tests change the type of the row later without calling this again and rely
    // on the table seeing the change.
    void SetIndex(int index) {
        npc->npcInfo->Index = row.iNPC_Index = index;
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(index, &row);
    }
    // A reference into the map, so that a test can change the ground by assigning to it.
    enum_PVP& Ground() { return map->InnerMapInfo_[0].PVP; }
    // Members are entered under the same unique number that the stranger bears on the field; that
    // is how he is recognized.
    void JoinParty() {
        auto member = std::make_shared<PartyMember>();
        member->uFieldUnique = stranger->unique;
        Game().dicPartyMember.Set(stranger->unique, member);
    }
    // Why a blow, a skill and the hunt can't attack the target; an empty text where they can.
    static List<std::string> Refusals(const Clickable& target) {
        List<std::string> keys;
        for (AttackWay way : {AttackWay::Blow, AttackWay::Skill, AttackWay::Hunt}) {
            const char* refusal = AttackRules::WhyNot(target, way);
            // WhyNot returns null where nothing stands against the attack, and a std::string can't
            // be made from null.
            keys.Add(refusal ? refusal : "");
        }
        return keys;
    }

    std::shared_ptr<MapInfo> map;
    // The table is given the address of this row, so it must live as long as the rules are asked.
    _TextData_NPCInfo_New row;
    Ref<PC> own, stranger;
    Ref<NPC> npc;
};

// --- Why a blow, a skill or the hunt is refused

static List<std::string> All(const char* key) {
    // For refusals that don't depend on the way of attacking; the three places are blow, skill and
    // hunt, as in Refusals.
    return {key, key, key};
}

TEST_F(AttackRulesTest, PlayersAreStruckOnlyByWhoWantsToFight) {
    EXPECT_EQ(Refusals(*stranger), All("SYSTEM.PKMODE.OFF"));
    own->IsPkOn = true;
    EXPECT_EQ(Refusals(*stranger), All(""));
    Ground() = enum_PVP::SafeGround;
    // Safe ground itself stops only the skill here. That the hunt finds nobody there is decided by
    // IsOpponent, not by WhyNot.
    EXPECT_EQ(Refusals(*stranger), (List<std::string>{"", "NetworkProcess.CheckCanUseSkill.184.64", ""}));
}

TEST_F(AttackRulesTest, FactionsKeepTogetherOnDisputedGround) {
    using enum PCPartisan_2914K;
    own->IsPkOn = true;
    Ground() = enum_PVP::DisputeGround;
    EXPECT_EQ(Refusals(*stranger), All("UI.CAMP.ERROR.MSG3")) << "nor do those without any";
    // With Sapa on both sides the attack is refused, with Jeongpa on the other it is open.
    for (const PCPartisan_2914K faction : {Sapa, Jeongpa}) {
        own->partisan_2914K = Sapa;
        stranger->partisan_2914K = faction;
        EXPECT_EQ(Refusals(*stranger), All(faction == Sapa ? "UI.CAMP.ERROR.MSG3" : ""));
    }
}

TEST_F(AttackRulesTest, TheHuntSparesTheOwnClan) {
    own->IsPkOn = true;
    // Both share one clan record, so they have the same clan number. Blows and skills remain
    // possible; the hunt alone holds back.
    stranger->munpaInfo = own->munpaInfo = std::make_shared<MunpaInfo>();
    own->munpaInfo->MunpaUnique = 5;
    EXPECT_EQ(Refusals(*stranger), (List<std::string>{"", "", "UI.PlayerControl.ERROR.MSG.3"}));
}

TEST_F(AttackRulesTest, NobodyStrikesHisParty) {
    own->IsPkOn = true;
    // Fighting is switched on and the ground allows it, so the party is the one reason left.
    JoinParty();
    EXPECT_EQ(Refusals(*stranger), All("SYSTEM.CANT.ATTACK.PARTY"));
}

TEST_F(AttackRulesTest, SiegesHaveSidesAndAnEve) {
    const char* ownSide = "UI.SIEGE.ERROR.MSG.22";
    own->IsPkOn = true;
    map->MapType = enum_MapType::CastleMap;
    stranger->isOurSide = true;
    EXPECT_EQ(Refusals(*stranger), All(ownSide));
    // From now on isCastleOutSide tells who is of the own side, but skills still spare those with the other mark, too.
    Game().signBoardCheck = true;
    // The stranger still has isOurSide, which a blow and the hunt no longer heed.
    EXPECT_EQ(Refusals(*stranger), (List<std::string>{"", ownSide, ""}));
    stranger->isCastleOutSide = true;
    EXPECT_EQ(Refusals(*stranger), All(ownSide));

    row.iNPC_Type = static_cast<int>(NpcType::Monster);
    // Makes the NPC a gate of the castle, which may be attacked until the siege's state becomes
    // its eve.
    SetIndex(SiegeRules::SouthGate);
    EXPECT_EQ(Refusals(*npc), All(""));
    Game().Base_SiegeState = Siege_State::Eve;
    EXPECT_EQ(Refusals(*npc), All("UI.SIEGE.ERROR.MSG.27"));
}

// --- Who is there to be attacked

TEST_F(AttackRulesTest, NpcsAreThereForBlowsSkillsOrTheHunt) {
    // Gives the row a kind and lists the ways in which the NPC counts as an opponent, then what a
    // click on it does. For NPCs, WhyNot and IsOpponent must agree in every way of attacking,
    // which is checked along with each kind.
    const auto ways = [&](NpcType kind) {
        row.iNPC_Type = static_cast<int>(kind);
        std::string found;
        if (AttackRules::IsOpponent(*npc, AttackWay::Blow)) found += "blow ";
        if (AttackRules::IsOpponent(*npc, AttackWay::Skill)) found += "skill ";
        if (AttackRules::IsOpponent(*npc, AttackWay::Hunt)) found += "hunt ";
        for (const AttackWay way : {AttackWay::Blow, AttackWay::Skill, AttackWay::Hunt})
            EXPECT_EQ(AttackRules::WhyNot(*npc, way) == nullptr, AttackRules::IsOpponent(*npc, way));
        // IsFightAble sees the row alone and not the NPC, so its answer can differ from the ways
        // found above.
        return found + (AttackRules::IsFightAble(row) ? "| a click attacks" : "| a click talks");
    };
    EXPECT_EQ(ways(NpcType::Peaceful), "| a click talks");
    EXPECT_EQ(ways(NpcType::Tree), "blow | a click talks") << "it is worked on";
    EXPECT_EQ(ways(NpcType::Monster), "blow skill hunt | a click attacks");
    EXPECT_EQ(ways(NpcType::SiegeTower), "blow skill | a click attacks");
    EXPECT_EQ(ways(NpcType::GuardOfSapa), "blow skill hunt | a click attacks");
    own->partisan_2914K = PCPartisan_2914K::Sapa;
    // The faction changes the click, but not what blows, skills and the hunt may strike.
    EXPECT_EQ(ways(NpcType::GuardOfSapa), "blow skill hunt | a click talks") << "of the own faction";

    EXPECT_EQ(ways(NpcType::QuestMonster), "blow | a click attacks") << "no quest says otherwise";
    own->_Job = JOB_TYPE::SWORDMAN;
    _TextData_QuestInfo_New quest;
    // Five targets with just the last one filled in, so a search that stops at the first or at an
    // empty one would miss it.
    quest.List_QuestTarget = List<QuestTargetInfo>::Sized(5);
    constexpr int Quest = 7;
    QuestTargetInfo& last = quest.List_QuestTarget.Last();
    last.iQuest_Goal_Type = ToInt(GoalType::KillQuestMonster);
    last.iQuest_Goal_Target = {WantedWolf, WantedWolf}; // one for each class
    TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Set(Quest, &quest);
    // The quest counts from here on. It asks for WantedWolf while the NPC is still a Wolf, so the
    // blow that was open before is now closed.
    Game().mainQuest->iQuestIndex = Quest;
    EXPECT_EQ(ways(NpcType::QuestMonster), "| a click attacks") << "another's quest";
    SetIndex(WantedWolf);
    // The right kind opens the blow again, but neither skills nor the hunt.
    EXPECT_EQ(ways(NpcType::QuestMonster), "blow | a click attacks");

    // Being of the own side closes all three ways even for a monster, while a click still goes by
    // the row.
    npc->isOurSide = true;
    EXPECT_EQ(ways(NpcType::Monster), "| a click attacks");
}

TEST_F(AttackRulesTest, TheHuntLooksForPlayersWhoFight) {
    const auto hunts = [&] { return AttackRules::IsOpponent(*stranger, AttackWay::Hunt); };
    EXPECT_TRUE(AttackRules::IsOpponent(*stranger, AttackWay::Blow)) << "why not is told when it is tried";
    own->IsPkOn = true;
    // It isn't enough that the own character wants to fight: the hunt takes a player only once he
    // is entered among the attackers.
    EXPECT_FALSE(hunts());
    Game()._FieldObjectManage->dic_Attacker.Set(stranger->unique, 1.f);
    EXPECT_TRUE(hunts());
    Ground() = enum_PVP::SafeGround;
    EXPECT_FALSE(hunts());
    // Puts the ground back, so that the party is the one reason for the next refusal. The party is
    // cleared for the same reason before fighting is switched off.
    Ground() = enum_PVP::NormalGround;
    JoinParty();
    EXPECT_FALSE(hunts());
    Game().dicPartyMember.Clear();
    own->IsPkOn = false;
    EXPECT_FALSE(hunts());
}

TEST_F(AttackRulesTest, SkillsThatAreNotForPlayersHitNone) {
    own->IsPkOn = true;
    _TextData_SKillInfo_New skill;
    skill.iSkill_Target = ToInt(SkillTarget::Other_NPC);
    EXPECT_EQ(AttackRules::WhyNot(*stranger, skill).Text, nullptr) << "it doesn't attack";
    // From here on the skill attacks, so its target counts: one meant for NPCs is refused against
    // a player and passes against the wolf.
    skill._SkillDetailType = SkillType_New::Attack;
    EXPECT_STREQ(AttackRules::WhyNot(*stranger, skill).Text, "UI.SIEGE.ERROR.MSG.23");
    EXPECT_EQ(AttackRules::WhyNot(*npc, skill).Text, nullptr);
    skill.iSkill_Target = ToInt(SkillTarget::PC_or_NPC);
    EXPECT_EQ(AttackRules::WhyNot(*stranger, skill).Text, nullptr);
    own->IsPkOn = false;
    EXPECT_STREQ(AttackRules::WhyNot(*stranger, skill).Text, "SYSTEM.PKMODE.OFF");
    // MayPass tells a refusal that can pass by itself from a lasting one. Fighting that is
    // switched off isn't such a passing state.
    EXPECT_FALSE(AttackRules::WhyNot(*stranger, skill).MayPass);
    own->IsPkOn = true;
    Ground() = enum_PVP::SafeGround;
    EXPECT_TRUE(AttackRules::WhyNot(*stranger, skill).MayPass) << "he can leave it";
    // The ground is still a safe one here, but a skill on the own character isn't refused for
    // that.
    EXPECT_EQ(AttackRules::WhyNot(*own, skill).Text, nullptr);
}
