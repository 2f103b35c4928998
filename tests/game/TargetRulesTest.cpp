#include "game/rules/TargetRules.h"

#include "GameTest.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TEST_F(GameTest, SkillsFindWhomTheyAreFor) {
    const auto stands = [](CharacterType type) {
        const Ref<Clickable> clickable = SceneObject::Create("Target")->AddComponent<Clickable>();
        clickable->myType = type;
        return clickable;
    };
    const Ref<PC> own = SceneObject::Create("Own")->AddComponent<PC>();
    own->myType = CharacterType::PC;
    Game()._FieldObjectManage->myPC = own;
    const Ref<Clickable> other = stands(CharacterType::PC), monster = stands(CharacterType::NPC),
                         item = stands(CharacterType::FIELDITEM), none, self = own;
    const struct {
        int kind;
        Ref<Clickable> clicked, target;
    } cases[] = {
        {0, monster, monster}, {1, monster, monster}, {1, none, self},    {1, item, none},       {2, monster, self},
        {3, none, none},       {3, other, other},     {4, monster, self}, {4, other, other},     {5, monster, none},
        {5, other, other},     {6, other, none},      {6, none, none},    {6, monster, monster}, {8, monster, self},
    };
    for (const auto& [kind, clicked, target] : cases) {
        _TextData_SKillInfo_New skill;
        skill.iSkill_Target = kind;
        EXPECT_EQ(TargetRules::GetSkillTarget_New(clicked, skill, false), target) << kind;
    }
}
