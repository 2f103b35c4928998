// Players whose bodies are put together from pictures.
#include "FieldManageTest.h"

#include "engine/world/Renderer.h"
#include "game/state/OperatorModes.h"
#include "map/ShadowEffect.h"
#include "world/PCPartSockets.h"

// The parts are tried alone, without a whole player. MakePart adds the renderer and the animator
// before the part itself, because the tests read both through the part without ever setting them.
class PCPartSocketsTest : public FieldManageTest {
protected:
    template <typename T>
    static Ref<T> MakePart() {
        const Ref<SceneObject> part = SceneObject::Create("part");
        part->AddComponent<SpriteRenderer>();
        part->AddComponent<Animator>();
        return part->AddComponent<T>();
    }
    static float Opacity(const PCPictureSocket& part) { return part.spriteRenderer->Tint.A; }
};

TEST_F(PCPartSocketsTest, APartIsDressedWithClips) {
    const auto part = MakePart<PCPartSocket>();
    List<std::string> clips;
    // Each clip has its index in its name. Just two of them get a length, equal to their index, so
    // the length of a playing state tells which clip it was given.
    for (int i = 0; i < 56; ++i) clips.Add(fmt::format("clip {}", i));
    ASSERT_TRUE(AnimationTable::Read(R"({"clips": {"clip 2": {"length": 2}, "clip 55": {"length": 55}}})"));
    // A part that wears nothing must not take a colour.
    part->ChangeColor(Color::Red, PCStandType::Normal);
    EXPECT_EQ(part->spriteRenderer->Tint, Color::White) << "nothing is worn";
    part->Equip(clips);
    // The place in the list decides which state gets a clip: index 2 belongs to the first state
    // here and 55, the last, to the second.
    for (const auto& [state, length] : {std::pair("60000000_ArAtk_NE", 2), {"60000000_Walk_W", 55}}) {
        part->myAnimator->Play(state);
        EXPECT_EQ(part->myAnimator->Current().Length(), length) << state;
    }
    part->Dequip();
    EXPECT_EQ(Opacity(*part), 0);
    // With 55 clips the list is one short. It must be refused rather than leave a state without a
    // clip.
    clips.RemoveAt(55);
    EXPECT_ANY_THROW(part->Equip(clips));
}

TEST_F(PCPartSocketsTest, ThePacksHaveWhatPlayersWear) {
    const auto part = MakePart<PCPartSocket>();
    part->EquipController_New("hat_1");
    EXPECT_EQ(part->myAnimator->Controller, "hat_1");
    // This name has no controller of its own and gets "shield_2". It can't be a remnant, as
    // "hat_1" was worn before.
    part->EquipController_New("odd");
    EXPECT_EQ(part->myAnimator->Controller, "shield_2");
    part->EquipController_New("unheard of");
    // A name that nobody knows leaves the controller as it was to look at, and a line goes into
    // the log.
    EXPECT_EQ(part->myAnimator->Controller, "shield_2");
    EXPECT_TRUE(HasLogged("PCPart"));
}

TEST_F(PCPartSocketsTest, WeaponsLieBeforeOrBehindTheBody) {
    const auto weapon = MakePart<PCWeaponSocket>();
    weapon->parentRenderer = SceneObject::Create("body")->AddComponent<SpriteRenderer>();
    // The weapon's order is reckoned from that of the body, so 5 and 9 lie behind it and 15 before
    // it.
    weapon->parentRenderer->SortingOrder = 10;
    struct Case {
        WeaponType Type;
        float X, Y;
        int Order;
    };
    using enum WeaponType;
    // The bow goes behind as soon as he faces north at all, also towards the northeast. The shield
    // does so for straight north alone, and by 1 instead of 5. The sword stays in front even
    // there.
    for (const Case& each : {Case{Bow, 0, 1, 5},
                             {Bow, 1, 1, 5},
                             {Bow, 1, 0, 15},
                             {Shield, 0, 1, 9},
                             {Shield, 1, 1, 15},
                             {Sword, 0, 1, 15}}) {
        weapon->_weaponType = each.Type;
        weapon->SetDirection({each.X, each.Y});
        EXPECT_EQ(weapon->spriteRenderer->SortingOrder, each.Order) << each.X << ", " << each.Y;
    }
}

TEST_F(PCPartSocketsTest, SomePartsAreOnlySeenAtTimes) {
    const auto weapon = MakePart<PCWeaponSocket>();
    const auto mount = MakePart<PCHorseSocket>();
    // Both wear something from the start, so that what is seen depends on the layer alone. The
    // casts give the list one common type.
    for (PCPartSocket* part : {static_cast<PCPartSocket*>(weapon.Get()), static_cast<PCPartSocket*>(mount.Get())})
        part->EquipController("any");
    // Weapon and mount are opposites: walking shows the weapon, riding shows the mount.
    for (const auto& [layer, isMounted] : {std::pair("WalkLayer", false), {"HorseWalkLayer", true}}) {
        weapon->ActivateLayer(layer);
        mount->ActivateLayer(layer);
        EXPECT_EQ(Opacity(*weapon), isMounted ? 0 : 1) << layer;
        EXPECT_EQ(Opacity(*mount), isMounted ? 1 : 0) << layer;
        // The animator holds a number for the layer: 1 while it is active, and 0 once another has
        // taken its place.
        EXPECT_EQ(weapon->myAnimator->GetFloat("WalkLayer"), isMounted ? 0 : 1);
    }
    // The new colour is opaque, yet it must not bring back a weapon that is hidden while he rides.
    weapon->ChangeColor(Color::Red, PCStandType::Horse);
    EXPECT_EQ(Opacity(*weapon), 0);
    mount->bisMe = true;
    // This mode hides the player's own figure, so the mount disappears although he is riding. It
    // needs bisMe, set above.
    Game().bOperator[OperatorMode::WithoutHimself] = true;
    mount->ChangeColor(Color::Red, PCStandType::Horse);
    EXPECT_EQ(Opacity(*mount), 0);
}
