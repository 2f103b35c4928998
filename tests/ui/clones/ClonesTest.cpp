// What the windows of clones share.
#include "ui/clones/Clones.h"

#include "engine/ui/Image.h"
#include "game/records/Social.h"
#include "ui/WindowFixture.h"

using ClonesTest = WindowFixture;

TEST_F(ClonesTest, AFallenOneHasNoLifeLeft) {
    const Ref<Text> label = SceneObject::Create("Label", canvas)->AddComponent<Text>();
    const Ref<Image> bar = SceneObject::Create("Bar", canvas)->AddComponent<Image>();
    CloneInfo clone;
    clone.i32CloneMAXHP = 281;
    clone.i32CloneCurHP = 120;
    Clones::ShowLife(clone, label, bar);
    EXPECT_EQ(label->GetText(), "120 / 281");
    clone.eCloneSummonState = ENUM_CLONE_SUMMON_STATE::ENUM_CLONE_SUMMON_STATE_DIE;
    Clones::ShowLife(clone, label, bar);
    EXPECT_EQ(label->GetText(), "0 / 281");
    EXPECT_EQ(bar->FillAmount(), 0);
}
