// One part of a player who is drawn in parts: clothes, hair, weapon. It moves in step with the model and is dressed by
// giving it other clips.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "game/enums/World.h"

class Animator;
class Material;
class ShadowEffect;
class SpriteRenderer;
struct PartController;

class PCPartSocket : public Component {
public:
    // --- (PCPartSocket.cpp)
    void Init();
    void SetColor(const Color& color);
    void SetShader(const std::string& shader);
    void Initflip();
    void ShowOutLine();
    void HideOutLine();
    void EffSpriteForceUpdate();
    void EquipController(const std::shared_ptr<PartController>& controller);
    void EquipController_New(const std::string& partName); // loads it when it is new
    // 56 clips: eight directions for each of seven movements.
    void Equip(const List<std::string>& animations);
    void Dequip();

    virtual void ChangeColor(const Color& color, PCStandType stand);
    virtual void ChangeColorNoAlpha(const Color& color, PCStandType stand);
    virtual void ActivateLayer(const std::string& layerName, bool fade);
    virtual void SetDirection(float x, float y);
    virtual void SetIdle(bool idle, float speed);
    virtual void SetAttack(bool idle, const std::string& parameter);
    virtual void SetSpeed(float speed);
    virtual float GetSpeed();

    Ref<Animator> myAnimator, parentAnimator; // the second is the model's
    Ref<SpriteRenderer> spriteRenderer;
    std::shared_ptr<Material> matOriginal;
    Ref<ShadowEffect> shadowEffect;
    bool equipped = false, bSelected = false;
    bool bisMe = false; // belongs to the own character

    PCPartSocket() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;
    void Fade(); // keeps the colour, but isn't seen
    // Shown in some layers only.
    void ActivateShownIn(std::initializer_list<std::string_view> layers, const std::string& layerName, bool fade);

private:
    Routine LoadPart(std::string partName);
    RunningRoutine bundleCoroutine;
};

// The colour of a part, unseen while the own character is being filmed.
Color PartColor(const Color& color, bool isOwn);
