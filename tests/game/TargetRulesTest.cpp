// Whom a skill may be cast on.
#include "game/rules/TargetRules.h"

#include "GameTest.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using TargetRulesTest = GameTest;

TEST_F(TargetRulesTest, SkillsFindWhomTheyAreFor) {
    // Each call makes a separate object that differs from the others only in its type, so a
    // clicked target is told apart by myType alone.
    const auto stands = [](CharacterType type) {
        const Ref<Clickable> clickable = SceneObject::Create("Target")->AddComponent<Clickable>();
        clickable->myType = type;
        return clickable;
    };
    // The player's own character has to be known as myPC before any case runs, because the cases
    // that expect self have no other way to reach it.
    const Ref<PC> own = SceneObject::Create("Own")->AddComponent<PC>();
    own->myType = CharacterType::PC;
    Game()._FieldObjectManage->myPC = own;
    // An empty reference stands for a click on nothing, and self is the same object as own, only
    // seen as a Clickable. Anybody thus falls back to the player when nothing is clicked, but
    // refuses an item on the ground.
    const Ref<Clickable> other = stands(CharacterType::PC), monster = stands(CharacterType::NPC),
                         item = stands(CharacterType::FIELDITEM), none, self = own;
    using enum SkillTarget;
    const struct {
        SkillTarget kind;
        Ref<Clickable> clicked, target;
    } cases[] = {
        {Passive, monster, monster}, {Anybody, monster, monster},   {Anybody, none, self},
        {Anybody, item, none},       {OnlyMyself, monster, self},   {PC_or_NPC, none, none},
        {PC_or_NPC, other, other},   {Myself_or_PC, monster, self}, {Myself_or_PC, other, other},
        {Other_PC, monster, none},   {Other_PC, other, other},      {Other_NPC, other, none},
        {Other_NPC, none, none},     {Other_NPC, monster, monster}, {Party, monster, self},
    };
    constexpr bool IsPressed = false; // the player hasn't pressed the skill, so no message explains a refusal
    for (const auto& [kind, clicked, target] : cases) {
        // A new row for each case, so nothing but the kind of target is set.
        _TextData_SKillInfo_New skill;
        skill.iSkill_Target = ToInt(kind);
        EXPECT_EQ(TargetRules::GetSkillTarget_New(clicked, skill, IsPressed), target) << ToInt(kind);
    }
}
