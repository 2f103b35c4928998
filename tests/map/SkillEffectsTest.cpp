// Effects of skills, buffs and loot come in their time, and go.
#include "world/FieldManageTest.h"

#include "MusicOfTests.h"
#include "art/RankLooks.h"
#include "art/field/Figure.h"
#include "engine/Assets.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/ParticleSystem.h"
#include "game/ClientInfo.h"
#include "game/GameOption.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "game/records/BuffRecords.h"
#include "game/rules/SoundChannels.h"
#include "map/EffectCreater.h"
#include "map/EffectEndEvent.h"
#include "map/NamedEffect.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/enums/Maps.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "world/FieldItem.h"
#include "world/Pet.h"
#include "world/field/DataInfoManage.h"

// The own character stands ten tiles from a hare. Every effect is an object that draws nothing.
class SkillEffectsTest : public FieldManageTest {
protected:
    // The id that the field keeps the hare under. Tests use it as a target and to look the hare up
    // in liveFieldDic.
    static constexpr uint32_t Hare = 8;

    void SetUp() override {
        FieldManageTest::SetUp();
        GameMain& game = Game();
        // Effects at a place live below this pool, which is why All() begins its search here. The
        // pool must exist before any test shows a skill.
        game.EffectPoolManager = SceneObject::Create("Effects", &game.Object())->AddComponent<GOPoolManager>();
        PackWriter writer;
        // This one template, named "*", serves names as different as Cast1, Fly2 and Spark. The
        // objects still carry the name that was asked for, and Shown() depends on that.
        writer.Add("*", ObjectTemplate::PackType, "EffectEndEvent bare with=ParticleSystem");
        DataHolder::Instance().AssetBundle_Prefab_Effect = ContentPack::OpenBytes(writer.Bytes());
        // Switches effects on. The fog test sets it back to 0 to see an effect vanish.
        game._PlayData->_IsEffect = 1;
        skills = game.Object().AddComponent<SkillManage>();
        // The own character at x 100 and the hare at x 110 share a row, so the gap matches the
        // default Distance of 10 in Use.
        PlayerEnters({100, 100});
        Appears(Hare, {110, 100});

        skill = std::make_shared<SkillInfo>();
        skill->_CastingEff_Type = skill->_ShotEff_Type = SKILL_EFFECT_TYPE2::USE_WORLD;
        // The hit is attached to whoever is struck, while cast and shot stand in the world. So a
        // hit has to be looked for below a body in the field.
        skill->_TargetEff_Type = SKILL_EFFECT_TYPE2::USE_ATTACH;
        skill->_ProjectileEff_Type = SKILL_EFFECT_TYPE1::USE;
        // The number at the end of a name is the tier, so the names in Shown() also tell which
        // tier the manager has chosen: Tiers[0] gives Cast1, Tiers[2] gives Cast3.
        for (int i = 0; i < 3; ++i) {
            const std::string tier = std::to_string(i + 1);
            // A template, the seconds until it comes, and how long it stays.
            skill->Tiers[i].CastingEff = {"Cast" + tier, 0.2f, 1};
            // Flight and shot have no delay of their own and start with their stage. The cast
            // alone waits 0.2 seconds, so it can come after the projectile has set out.
            skill->Tiers[i].ProjectileEff = {"Fly" + tier, 0, 1};
            skill->Tiers[i].ShotEff = {"Shot" + tier, 0, 1};
            skill->Tiers[i].TargetEff = {"Hit" + tier, 0, 0.5f};
        }
    }
    // All effects that exist now: those at a place, and those that are attached to somebody.
    static List<Ref<EffectEndEvent>> All() {
        // Ended effects are deactivated and kept for later use, so a check for an empty Shown()
        // counts on inactive ones not being found here.
        List<Ref<EffectEndEvent>> all = Game().EffectPoolManager->Object().GetComponentsInChildren<EffectEndEvent>();
        for (const Ref<Clickable>& each : Field().liveFieldDic.Values())
            all.AddRange(each->Object().GetComponentsInChildren<EffectEndEvent>());
        return all;
    }
    // The names of the skill's own effects. Those that come with any skill or blow, such as a wave in the ground, begin
    // with "EFF_".
    static std::string Shown() {
        // The set sorts the names and drops repeated ones. An expected text is therefore
        // alphabetical and says nothing about order in time: "Cast1 Fly1" is right although Fly1
        // came first.
        std::set<std::string> names;
        for (const Ref<EffectEndEvent>& each : All())
            if (const std::string& name = each->Object().Name(); !name.starts_with("EFF_")) names.insert(name);
        return fmt::format("{}", fmt::join(names, " "));
    }

    // What a skill does. Where a test gives no value, the own character hits the hare with a skill of level 1.
    struct Use {
        // Level 1 with proficiency 0 leads to the first tier, so a plain use shows names that end
        // in 1.
        int Level = 1, Proficiency = 0;
        int Step = SP_Skill::Hits;
        // Both are ids in the field. Swapping them makes the hare strike the own character.
        uint32_t Who = Own, Whom = Hare;
        // Both count in the time that Pass() lets go by. The flight begins when the skill is let
        // go, so with 0.5 and 1 the shot lands at 1.5.
        float LetsGoAfter = 0, Flight = 0; // seconds
        // It is handed over as it stands and isn't measured from the two bodies. A test can thus
        // ask for a close blow without moving anybody.
        float Distance = 10;
    };
    // Returns at once, and the effects come while frames run. A test therefore has to call Pass()
    // before it can expect something to be seen.
    void Show(const Use& use) {
        skills->SkillEff(skill, {.Level = use.Level,
                                 .Proficiency = use.Proficiency,
                                 .Type = use.Step,
                                 .Who = use.Who,
                                 .Target = use.Whom,
                                 .LetsGoAfter = use.LetsGoAfter,
                                 .Flight = use.Flight,
                                 .Distance = use.Distance});
    }

    std::shared_ptr<SkillInfo> skill;
    Ref<SkillManage> skills;
};

// The skill is let go at 0.5, which starts the flight. The cast follows at 0.5 + 0.2 = 0.7 and the
// shot lands at 0.5 + 1 = 1.5. The checks at 0.6, 0.8 and 1.6 seconds lie just behind these
// moments.
TEST_F(SkillEffectsTest, EachStageComesInItsTime) {
    Show({.Step = SP_Skill::Begins, .LetsGoAfter = 0.5f, .Flight = 1});
    EXPECT_EQ(Shown(), "");
    Pass(0.6);
    EXPECT_EQ(Shown(), "Fly1");
    Pass(0.2);
    EXPECT_EQ(Shown(), "Cast1 Fly1");
    const Ref<EffectEndEvent> shot = *All().Find([](auto& each) { return each->Object().Name() == "Fly1"; });
    const float way = Field().liveFieldDic[Hare]->Object().Position().X - Field().GetMyPC()->Object().Position().X;
    // At 0.8 the projectile has flown for 0.3 of its 1 second, so it should have covered 0.3 of
    // the way. The margin of 0.06 allows for the length of frames.
    EXPECT_NEAR(shot->Object().Position().X - Field().GetMyPC()->Object().Position().X, way * 0.3f, way * 0.06f);
    Pass(0.8);
    // The projectile is still there a tenth of a second after the shot has landed, so landing
    // alone doesn't remove it.
    EXPECT_EQ(Shown(), "Cast1 Fly1 Shot1");
    Pass(2);
    EXPECT_EQ(Shown(), "");
    // Nothing being visible isn't enough. The pool must also have got every effect back, or its
    // room would shrink with each skill.
    EXPECT_EQ(Game().EffectPoolManager->LiveCount, 0);
}

// Level 10 brings the second tier, and proficiency 10 on top of it the third. Level 9 stays with
// the first tier even at proficiency 10. A use from a distance of 1 has no projectile, and a plain
// hit shows nothing of the skill.
TEST_F(SkillEffectsTest, LevelsAndProficiencyBringTheirOwn) {
    using enum SP_Skill::Step;
    const struct {
        Use How;
        const char* Expected;
    } cases[] = {{{.Level = 9, .Proficiency = 10, .Step = Begins}, "Cast1 Fly1 Shot1"},
                 {{.Level = 10, .Proficiency = 9, .Step = Begins}, "Cast2 Fly2 Shot2"},
                 {{.Level = 10, .Proficiency = 10, .Step = Begins}, "Cast3 Fly3 Shot3"},
                 {{.Step = Begins, .Distance = 1}, "Cast1 Shot1"},
                 {{.Step = Hits}, "Cast1 Hit1"},
                 {{.Step = HitsPlainly}, ""}};
    for (const auto& [how, expected] : cases) {
        // The cases are constant, so the flight time is set in a copy.
        Use use = how;
        use.Flight = 0.3f;
        Show(use);
        // At 0.4 the cast (due at 0.2) and the landing (at 0.3) have both happened, and even the
        // hit, which stays for half a second, can't have run out yet.
        Pass(0.4);
        EXPECT_EQ(Shown(), expected) << "level " << how.Level << ", step " << how.Step;
        // Long enough for the effects of this case to end, so that they don't show up in the next
        // one.
        Pass(3);
    }
}

// The same call is made twice. With effects on it enters the fog in dic_WeatherEff, and with
// effects off it takes that entry out again, so the switch works when the weather is next set.
TEST_F(SkillEffectsTest, TheFogGoesWhenEffectsAreSwitchedOff) {
    GameMain& game = Game();
    const auto look = [&] { game.Set_WeatherEff(enum_Weather::Fog, Field().GetMyPC()); };
    look();
    EXPECT_EQ(game.dic_WeatherEff.Count(), 1);
    game._PlayData->_IsEffect = 0;
    look();
    EXPECT_TRUE(game.dic_WeatherEff.Empty());
}

TEST_F(SkillEffectsTest, WeakDevicesShowWhatOthersDoOnlyWhereItHits) {
    Client().bLowBundle = true;
    // Both cases use the same skill and differ in who strikes. The cast of the hare is left out,
    // while that of the own character stays. The hit is seen in both.
    for (const auto& [who, whom, expected] : {std::tuple{Hare, Own, "Hit1"}, {Own, Hare, "Cast1 Hit1"}}) {
        Show({.Who = who, .Whom = whom, .Flight = 0.3f});
        Pass(0.4);
        EXPECT_EQ(Shown(), expected) << who;
        Pass(3);
    }
}

// The hit has its own type and template, which stay set here, but without a shot it isn't shown
// either. With the shot in place the same use gives "Cast1 Hit1".
TEST_F(SkillEffectsTest, SkillsWithoutAShotHitUnseen) {
    skill->_ShotEff_Type = SKILL_EFFECT_TYPE2::NONE;
    Show({});
    Pass(0.3);
    EXPECT_EQ(Shown(), "Cast1");
}

// This is the player's own setting and not _IsEffect, which stays 1. At 0.3 seconds the cast, due
// at 0.2, would otherwise be seen.
TEST_F(SkillEffectsTest, PlayersCanHideThem) {
    SettingsArrive();
    Settings::SkillEffect_Off.Write(1);
    Show({.Step = SP_Skill::Begins});
    Pass(0.3);
    EXPECT_EQ(Shown(), "");
}

TEST_F(SkillEffectsTest, NothingHitsWhoHasLeft) {
    Show({.LetsGoAfter = 0.5f});
    // The hare goes after the skill was begun but before it is let go at 0.5. The manager must
    // cope with a target id that is no longer in liveFieldDic, and the cast at 0.7 still has to
    // come.
    Game()._FieldObjectManage->liveFieldDic.Remove(Hare);
    Pass(0.8);
    EXPECT_EQ(Shown(), "Cast1");
}

TEST_F(SkillEffectsTest, WithoutRoomOnlyHitsAreShown) {
    Show({}); // the first effect makes the manager read its limit from the tables
    Pass(3);
    // No room at all: the cast, which would be there by 0.3 seconds, is dropped, but the hit comes
    // in spite of the limit. The three seconds before this ended the first cast, so it can't be
    // mistaken for a new one.
    Game().EffectPoolManager->MaxLive = 0;
    Show({});
    Pass(0.3);
    EXPECT_EQ(Shown(), "Hit1");
}

// --- How long effects live

class EffectLifeTest : public SkillEffectsTest {
protected:
    // Takes an effect straight from the pool, without a skill, so that the test itself decides on
    // its WaitTime and on what ends it.
    static Ref<EffectEndEvent> Take() { return Game().OutPoolEffect(nullptr, "Spark", {}, {}, Vector3::One, false); }
};

TEST_F(EffectLifeTest, TheyEndInTheirTimeAndAreUsedAgain) {
    const Ref<EffectEndEvent> spark = Take();
    // The end is due at 0.5, and the checks at 0.4 and 0.6 enclose it.
    spark->WaitTime = 0.5f;
    int ended = 0;
    spark->StartEffect([&] { ++ended; }, 1);
    Pass(0.4);
    EXPECT_TRUE(spark->Object().ActiveInHierarchy());
    Pass(0.2);
    EXPECT_FALSE(spark->Object().ActiveInHierarchy());
    // Whoever started the effect hears of its end exactly once.
    EXPECT_EQ(ended, 1);
    // The pool hands out the very same object again. Whoever keeps a Ref beyond the end may
    // therefore hold an effect that by now belongs to somebody else.
    EXPECT_TRUE(Take() == spark);
}

TEST_F(EffectLifeTest, WithoutATimeTheyStayUntilTheyGetOne) {
    const Ref<EffectEndEvent> spark = Take();
    // Zero means no end of its own and not an immediate one: after five seconds the effect is
    // still active.
    spark->WaitTime = 0;
    Pass(5);
    EXPECT_TRUE(spark->Object().ActiveInHierarchy());
    // An effect that is linked to a character ends by way of that character.
    Field().liveFieldDic[Hare].As<Character>()->LinkEffect(spark, SKILL_EFFECT_POS::BOTTOM);
    // A time that is set later is enough to end a running effect, without another call to start
    // it.
    spark->WaitTime = 0.2f;
    Pass(0.3);
    EXPECT_FALSE(spark->Object().ActiveInHierarchy());
    EXPECT_EQ(Game().EffectPoolManager->LiveCount, 0);
    // The character must know the effect as one of its own when it ends. A missing link would
    // leave the effect unknown to whoever has to let it go.
    EXPECT_FALSE(HasLogged("unknown effects"));
}

// A clip calls a method by its name, which RunAction does here directly. Either name has to end
// the effect and give it back to the pool, also while it is linked to a pet.
TEST_F(EffectLifeTest, ClipsCanEndThem) {
    const auto pet = Templates::Make<Pet>("Tavrin_Pet");
    for (const char* call : {"MakeTimeOver", "PetPoolEffect"}) {
        const Ref<EffectEndEvent> spark = Take();
        // A minute is far more than the single frame below, so the end can't come from the time
        // running out.
        spark->WaitTime = 60;
        pet->LinkEffect(spark);
        spark->RunAction(call);
        App::RunFrame(0.01);
        EXPECT_FALSE(spark->Object().ActiveInHierarchy()) << call;
        EXPECT_EQ(Game().EffectPoolManager->LiveCount, 0) << call;
    }
}

TEST_F(EffectLifeTest, ProjectilesEndWhereTheyFlyTo) {
    const Ref<EffectEndEvent> spark = Take();
    spark->WaitTime = 60;
    const SceneObject& object = spark->Object();
    const auto shot = spark->Object().AddComponent<Projectile>();
    // The target comes as text, as a clip would pass it. The projectile covers about 2 in 0.2
    // seconds, which is a speed of 10. After 0.7 seconds it would be at 7, but it stops exactly at
    // 5.
    shot->RunAction("MoveOverSpeed", std::string("5,0,0"));
    Pass(0.2);
    EXPECT_NEAR(object.Position().X, 2, 0.5f);
    Pass(0.5);
    EXPECT_EQ(object.Position(), Vector3(5, 0, 0));
    shot->RunAction("MoveOverSpeed", std::string("90,0,0"));
    shot->RunAction("MoveTo", std::string("5,8,0")); // instead
    Pass(0.5);
    // This move goes by time: half of the 8 upwards is done after half a second. The new order has
    // replaced the flight to 90, or X would go on growing.
    EXPECT_NEAR(object.Position().Y, 4, 0.5f);
    // The projectile points where it flies, and straight up is a turn of 90 degrees about Z.
    EXPECT_NEAR(object.Rotation().EulerAngles().Z, 90, 5);
    Pass(0.6);
    // After 1.1 seconds the move is over, and its end also ends the effect, long before the
    // WaitTime of 60.
    EXPECT_FALSE(object.ActiveInHierarchy());
    EXPECT_EQ(Game().EffectPoolManager->LiveCount, 0);
}

TEST_F(EffectLifeTest, NumbersTellWhatABlowWas) {
    // The layout sets _DamageType on the component and makes a child that becomes its _DamageText.
    Templates::SetLayout("Number", "DamageEffect bare _DamageType=CRITICAL_HIT\n  _DamageText\n");
    const auto number = Templates::Make<DamageEffect>("Number");
    number->SetDamage(1200);
    EXPECT_EQ(number->_DamageText->GetText(), "1200");
    EXPECT_EQ(number->_DamageText->GetColor(), Color::Red);
    // SetDamage reads the type when it is called, so the type has to be set first. A miss shows a
    // word in place of the number 0.
    number->_DamageType = DAMAGE_TYPE::MISS_ATTACK;
    number->SetDamage(0);
    EXPECT_EQ(number->_DamageText->GetText(), "Miss");
}

// Effects that show something lasting stay as long as that does, whatever time they were given before.
class LastingEffectTest : public SkillEffectsTest {
protected:
    // Replaces the plain templates in the pool by ones with a NamedEffect, which sets up the
    // particles by the name of the object. IsSeen() needs particles that really play.
    void SetUp() override {
        SkillEffectsTest::SetUp();
        PackWriter writer;
        writer.Add("*", ObjectTemplate::PackType, "EffectEndEvent bare with=ParticleSystem,NamedEffect");
        Game().EffectPoolManager->_AssetBundles = {ContentPack::OpenBytes(writer.Bytes())};
    }
    // A Ref that is empty or whose object is gone counts as unseen, so this can be asked after the
    // effect has ended. An active object whose particles have stopped isn't seen either.
    static bool IsSeen(const Ref<EffectEndEvent>& effect) {
        return effect && effect->Object().ActiveInHierarchy() && effect->GetComponent<ParticleSystem>()->IsPlaying();
    }
};

TEST_F(LastingEffectTest, LootGlowsUntilItIsPickedUp) {
    constexpr uint32_t Loot = 30;
    item.iItem_ItemRank = 4;
    Drops(Loot, {101, 101});
    // The glow is fetched while the loot still lies there, since the way to it through
    // liveFieldDic is closed after the removal.
    const Ref<EffectEndEvent> glow = Field().liveFieldDic[Loot].As<FieldItem>()->_ItemEffect;
    Pass(5);
    EXPECT_TRUE(IsSeen(glow));
    Field().RemoveFieldObject(Loot);
    // No frame has run since the removal, so the glow must go at once. Its return to the pool may
    // take a little longer, hence the second below.
    EXPECT_FALSE(IsSeen(glow));
    Pass(1);
    EXPECT_EQ(Game().EffectPoolManager->LiveCount, 0);
}

TEST_F(LastingEffectTest, LootShinesInTheColourOfItsRank) {
    PackWriter writer;
    writer.Add("*", ObjectTemplate::PackType, "Model bare");
    GameMain& game = Game();
    // Models come from a pool of their own, apart from that of the effects, so it needs its own
    // template for each name.
    game.ItemModelPoolManager = SceneObject::Create("Things", &game.Object())->AddComponent<GOPoolManager>();
    game.ItemModelPoolManager->_AssetBundles = {ContentPack::OpenBytes(writer.Bytes())};
    item.strItem_Sprite = "Item_Bundle";
    for (const int rank : {1, 4, 6}) {
        // Loot of each rank gets its own id (31, 34 and 36), so one doesn't take the place of
        // another in liveFieldDic.
        const uint32_t loot = 30 + static_cast<uint32_t>(rank);
        item.iItem_ItemRank = rank;
        Drops(loot, {101, 101});
        const Model& model = *Field().liveFieldDic[loot].As<FieldItem>()->_ModelSocket->_Model;
        // The rank is itself the index into rankLooks, so the table has to reach at least to 6.
        EXPECT_EQ(RgbOf(model.GetComponent<Figure>()->Light), rankLooks[static_cast<size_t>(rank)].Light);
    }
}

TEST_F(LastingEffectTest, AnAuraLastsAsLongAsItsBuff) {
    constexpr int Buff = 2011;
    GameMain& game = Game();
    _TextData_BuffInfo row;
    row.iBuff_Index = Buff;
    row.iBuff_Level = 1;
    row.iBuff_Time = 60'000;
    // This name joins the tables. The buff's index leads to the row, the row's name to the entry
    // in BuffInfoDic, and level 1 to Levels[0], which holds the template of the aura.
    row.strBuff_Datainfo = "Buff_Earth";
    TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Set(Buff, &row);
    const auto look = std::make_shared<BuffInfo>();
    look->Levels[0]._TargeteffectData.ShotEff_Obj = "EFF_Buff_Earth";
    look->Levels[0]._TargeteffectData.bShotEff_Attach = true;
    game._DataInfoManage = std::make_shared<DataInfoManage>();
    game._DataInfoManage->BuffInfoDic.Set("Buff_Earth", look);
    game._EffectCreater = game.Object().AddComponent<EffectCreater>();
    SP_BUFF_APPEAR begin;
    begin.uFieldUnique = Own;
    begin.iBuffIndex = Buff;
    game.networkProcess->ReceiveBuffAppear(begin);
    Pass(5);
    // The applied buff keeps the effect, so the Ref is taken before the buff goes and its entry
    // with it.
    const Ref<EffectEndEvent> aura = Field().GetMyPC()->dicApplyBuff[Buff]->objEffect;
    EXPECT_TRUE(IsSeen(aura));
    SP_BUFF_OFF end;
    end.uFieldUnique = Own;
    end.iBuffIndex = Buff;
    game.networkProcess->ReceiveBuffOff(end);
    // Checked without a frame in between: the message that ends the buff hides the aura
    // immediately.
    EXPECT_FALSE(IsSeen(aura));
    Pass(1);
    EXPECT_EQ(game.EffectPoolManager->LiveCount, 0);
}

TEST_F(LastingEffectTest, DustRisesAsLongAsSomebodyWalks) {
    PC& own = *Field().GetMyPC();
    own.SetCurMovementStep(MovementStep::Moving);
    // Held from the first step on. If a repeated Moving raised new dust instead of keeping this,
    // the check after the loop would look at an effect that has ended.
    const Ref<EffectEndEvent> dust = own.MoveEffect;
    // Thirty steps of 0.1 make three seconds of walking, with the state set anew each time as in a
    // real walk.
    for (int step = 0; step < 30; ++step) {
        Pass(0.1);
        own.SetCurMovementStep(MovementStep::Moving);
    }
    EXPECT_TRUE(IsSeen(dust));
    own.SetCurMovementStep(MovementStep::StandBy);
    Pass(3);
    EXPECT_FALSE(IsSeen(dust));
    EXPECT_EQ(Game().EffectPoolManager->LiveCount, 0);
}

TEST_F(LastingEffectTest, DustFollowsTheGround) {
    PC& own = *Field().GetMyPC();
    // A row of three tiles with water in the middle. The places without a tile count as dry ground
    // and give dust.
    Game().AllTiles = {nullptr, Tile::Named("Water"), nullptr};
    Game().BoundSizeX = 3;
    own.finaltilexy = {};
    for (const char* raised : {"EFF_PC_Move_Dust", "EFF_PC_Move_Water", "EFF_PC_Move_Dust"}) {
        own.SetCurMovementStep(MovementStep::Moving);
        EXPECT_EQ(own.MoveEffect->Object().Name(), raised);
        // Walks on to the next tile: X goes from 0 over 1 to 2, which gives dust, water and dust
        // again. The effect must change although the character is moving all the time.
        ++own.finaltilexy.X;
    }
}

TEST_F(LastingEffectTest, WhoIsFrozenOnHisWayIsNeitherHeardNorRaisesDust) {
    constexpr int Cold = 3;
    constexpr float Long = 10;
    _TextData_SpecialSkill cold;
    cold._eSpecialSkill_Effect = e_StateModifiers::Freeze;
    TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill = {{Cold, &cold}};
    HaveMusic();
    // With HaveMusic() this makes the steps audible, without which the sound could not be compared
    // with the dust.
    Game().fSettingsVolume[SoundChannels::Effects] = 1;
    PC& own = *Field().GetMyPC();
    own.Move({101, 100}, {}, true);
    // Sound and dust have to agree at every call. The result then stands for both of them.
    const auto isNoticed = [&] {
        EXPECT_EQ(own._AudioSource->IsPlaying(), IsSeen(own.MoveEffect));
        return IsSeen(own.MoveEffect);
    };
    EXPECT_TRUE(isNoticed());
    // Ten seconds, and no frame runs before the check, so the freezing can't have worn off by
    // itself.
    own.DicAddSpecialSkill(Cold, Long);
    EXPECT_FALSE(isNoticed());
    own.DicRemoveSpecialSkillBuff(Cold);
    // The walk was only held up: sound and dust come back without another Move().
    EXPECT_TRUE(isNoticed());
}

// A window draws its effects in a way of its own, so this one isn't seen there. In the field it is, even beside a body
// with a rectangle, which the field uses for name plates.
TEST_F(SkillEffectsTest, EffectsWithoutATemplateAreSeenInTheFieldOnly) {
    // The mode of the canvas on the parent is the one difference between the two calls.
    // NamedEffect is added last, when the canvas and the particles it works with are already
    // there.
    auto isSeen = [](Canvas::Mode mode) {
        const Ref<SceneObject> parent = SceneObject::Create("Parent");
        RectTransform::Create("Body", parent);
        parent->AddComponent<Canvas>()->RenderMode = mode;
        const Ref<SceneObject> effect = SceneObject::Create("EFF_Hit_Blade", parent);
        const Ref<ParticleSystem> particles = effect->AddComponent<ParticleSystem>();
        effect->AddComponent<NamedEffect>();
        if (mode == Canvas::Mode::World) {
            // In the field the name EFF_Hit_Blade alone decides on the shape, as no template gives
            // one.
            EXPECT_TRUE(particles->Shape == EffectShape::Burst);
        }
        return particles->IsAlive();
    };
    EXPECT_TRUE(isSeen(Canvas::Mode::World));
    EXPECT_FALSE(isSeen(Canvas::Mode::Overlay));
}
