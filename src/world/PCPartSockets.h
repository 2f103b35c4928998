// A player's body that is put together from pictures: clothes, hair, weapon, mount. Each part is a SpriteRenderer with
// an Animator of its own, and is dressed by giving that other clips. Templates of models bring such parts; the usual
// ones have a figure instead.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/EnumMember.h"
#include "engine/Math.h"
#include "protocol/enums/World.h"

class Animator;
class ShadowEffect;
class SpriteRenderer;

// What all parts have in common.
class PCPictureSocket : public Component {
public:
    void SetColor(const Color& color);
    virtual void EquipController(const std::string& controller); // one of the animation table
    virtual void Dequip();                                       // nothing is seen of the part any more

    Ref<Animator> myAnimator;           // null: the one on the same object
    Ref<SpriteRenderer> spriteRenderer; // the same
    bool bisMe = false; // belongs to the player's own character, who can hide himself while he takes pictures

protected:
    PCPictureSocket() : Component(Steps::None) {}
    void Created() override;
};

// A part of the living body.
class PCPartSocket : public PCPictureSocket {
public:
    // --- Dressing it
    void Equip(const List<std::string>& animations); // 56 clips, see DirectedClips::OfPlayers
    void EquipController(const std::string& controller) override;
    void EquipController_New(const std::string& partName); // what the packs have for something that players wear
    void Dequip() override;

    // --- Looks. ShowOutLine also holds for what the part is dressed with later.
    void ShowOutLine();
    void HideOutLine();
    void SetShader(const std::string& shader);
    virtual void ChangeColor(const Color& color, PCStandType stand);
    virtual void ChangeColorNoAlpha(const Color& color, PCStandType stand); // keeps how transparent it is

    // --- What the body does. The controller's ways follow these parameters: the name of the layer, "x" and "y", and
    // "idleAction".
    virtual void ActivateLayer(const std::string& layerName, bool fade = false);
    virtual void SetDirection(const Vector2& direction);
    virtual void SetIdle(bool idle, float speed = 1);
    virtual void SetAttack(bool idle, const std::string& parameter = "atkAction");
    virtual void SetSpeed(float speed);
    virtual float GetSpeed();

    Ref<ShadowEffect> shadowEffect; // null: the one on the same object, if there is one
    bool equipped = false, bSelected = false;

protected:
    void Created() override;
    // For parts that are only seen in some layers. With `fade` their colour doesn't come back.
    void ActivateIfSeenIn(std::initializer_list<std::string_view> layers, const std::string& layerName, bool fade);

private:
    std::string layer; // the one that is active
};

enum class WeaponType : int32_t { None = 0, Normal = 1, Sword = 3, Bow = 4, Shield = 5 };
EnumMembers MembersOf(WeaponType);

// A weapon or a shield. It is drawn in front of the body or behind it, and put away on a mount.
class PCWeaponSocket : public PCPartSocket {
public:
    void ChangeColor(const Color& color, PCStandType stand) override;
    void ChangeColorNoAlpha(const Color& color, PCStandType stand) override;
    void ActivateLayer(const std::string& layerName, bool fade = false) override;
    void SetDirection(const Vector2& direction) override;

    Ref<SpriteRenderer> parentRenderer; // that of the body
    WeaponType _weaponType{};
};

// The mount, which is only seen while the player rides.
class PCHorseSocket : public PCPartSocket {
public:
    void ActivateLayer(const std::string& layerName, bool fade = false) override;
};

// The dead body.
class PCDeadSocket : public PCPictureSocket {
public:
    void SetAnimation(const List<std::string>& animations); // two clips: it falls, it lies
    void SetDead(bool bdead);                               // sets the parameter "Dead"
};
