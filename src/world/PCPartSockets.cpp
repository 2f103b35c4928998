/*
 * Dresses the pictures that a body is put together from, and passes on to their Animators what the
 * body does. Created has to run first, since it fills in the references that a template left empty
 * and the other methods use them as they are. Dressing a part makes its tint white, while
 * undressing or hiding it sets the tint's alpha to 0 and leaves the object active. The flag
 * equipped decides whether outlines and, for weapons and mounts, changes of layer have an effect.
 */
#include "world/PCPartSockets.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/world/Animator.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "game/GameMain.h"
#include "game/state/OperatorModes.h"
#include "map/ShadowEffect.h"
#include "world/DirectedClips.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(PCPictureSocket, Component, FIELDS(myAnimator, spriteRenderer, bisMe),
          ACTIONS(SetColor, EquipController, Dequip))
COMPONENT(PCPartSocket, PCPictureSocket, FIELDS(shadowEffect),
          ACTIONS(EquipController_New, ShowOutLine, HideOutLine, SetShader, ActivateLayer, SetDirection, SetIdle,
                  SetAttack, SetSpeed))
COMPONENT(PCWeaponSocket, PCPartSocket, FIELDS(parentRenderer, _weaponType), ACTIONS())
COMPONENT(PCHorseSocket, PCPartSocket, FIELDS(), ACTIONS())
COMPONENT(PCDeadSocket, PCPictureSocket, FIELDS(), ACTIONS(SetDead))
// For clips of models
OPTIONAL(PCPictureSocket, SetColor, EquipController, Dequip)
OPTIONAL(PCPartSocket, EquipController_New, ShowOutLine, HideOutLine, SetShader, ActivateLayer, SetDirection, SetIdle,
         SetAttack, SetSpeed)
OPTIONAL(PCDeadSocket, SetDead)

EnumMembers MembersOf(WeaponType) {
    using enum WeaponType;
    static constexpr EnumMember names[] = {
        {None, "None"}, {Normal, "Normal"}, {Sword, "Sword"}, {Bow, "Bow"}, {Shield, "Shield"}};
    return names;
}

// --- All parts

void PCPictureSocket::Created() {
    if (!myAnimator) myAnimator = GetComponent<Animator>();
    if (!spriteRenderer) spriteRenderer = GetComponent<SpriteRenderer>();
}
void PCPictureSocket::SetColor(const Color& color) {
    // The alpha that was asked for isn't kept. When the mode ends, the part is seen again after
    // the next SetColor with a visible colour.
    const bool isHidden = bisMe && GameMain::Instance && Game().bOperator[OperatorMode::WithoutHimself];
    spriteRenderer->Tint = isHidden ? color.WithAlpha(0) : color;
}
void PCPictureSocket::EquipController(const std::string& controller) {
    myAnimator->SetController(controller);
    // Undoes the alpha 0 that Dequip leaves, and drops any earlier tint.
    SetColor(Color::White);
}
void PCPictureSocket::Dequip() {
    SetColor(spriteRenderer->Tint.WithAlpha(0));
}

// --- Dressing a part of the living body

void PCPartSocket::Created() {
    PCPictureSocket::Created();
    if (!shadowEffect) shadowEffect = GetComponent<ShadowEffect>();
}
void PCPartSocket::EquipController(const std::string& controller) {
    PCPictureSocket::EquipController(controller);
    // Has to be set before ShowOutLine, which does nothing to the effect of a part that isn't
    // equipped.
    equipped = true;
    if (bSelected) ShowOutLine();
}
void PCPartSocket::EquipController_New(const std::string& partName) {
    const std::shared_ptr<PCPart> part = Game()._FieldObjectManage->itemManage.GetPcPart(partName);
    // A part without a controller of its own name is dressed by partName; an unknown part leaves
    // the socket as it is.
    if (part) EquipController(part->Controller.empty() ? partName : part->Controller);
}
void PCPartSocket::Equip(const List<std::string>& animations) {
    SetColor(Color::White);
    equipped = true;
    DirectedClips::Replace(*myAnimator, DirectedClips::Player, DirectedClips::OfPlayers, animations);
}
void PCPartSocket::Dequip() {
    // Comes before equipped is cleared, or the outline would stay on the undressed part. It also
    // clears bSelected, so the next thing worn starts without one.
    HideOutLine();
    equipped = false;
    PCPictureSocket::Dequip();
}

// --- Its looks

void PCPartSocket::ShowOutLine() {
    bSelected = true;
    if (equipped && shadowEffect) shadowEffect->ShowOutLine();
}
void PCPartSocket::HideOutLine() {
    bSelected = false;
    if (equipped && shadowEffect) shadowEffect->HideOutLine();
}
void PCPartSocket::SetShader(const std::string& shader) {
    // The material is changed in place, so whatever else shares the same material object changes
    // its shader too.
    const auto& materials = spriteRenderer->SharedMaterials;
    if (!materials.Empty() && materials[0]) materials[0]->Shader = shader;
}
void PCPartSocket::ChangeColor(const Color& color, PCStandType /*stand*/) {
    if (equipped) SetColor(color);
}
void PCPartSocket::ChangeColorNoAlpha(const Color& color, PCStandType /*stand*/) {
    // A hidden part stays hidden: with alpha 0 nothing happens, while a tint of alpha 0.5 takes
    // the new colour and stays at 0.5.
    const float alpha = spriteRenderer->Tint.A;
    if (equipped && alpha > 0) SetColor(color.WithAlpha(alpha));
}

// --- What the body does

void PCPartSocket::ActivateLayer(const std::string& layerName, bool /*fade*/) {
    // Switches the last layer off first, so that of the layers set here one is on at a time. On
    // the first call there is none yet.
    if (!layer.empty()) myAnimator->SetBool(layer, false);
    layer = layerName;
    myAnimator->SetBool(layer, true);
}
void PCPartSocket::ActivateIfSeenIn(std::initializer_list<std::string_view> layers, const std::string& layerName,
                                    bool fade) {
    // An undressed part isn't told the layer at all, and keeps the one it had.
    if (!equipped) return;
    // For example, a weapon gets alpha 0 in "HorseWalkLayer", which isn't in its list, and turns
    // white again in "WalkLayer" unless fade is set.
    if (std::ranges::find(layers, layerName) == layers.end())
        SetColor(spriteRenderer->Tint.WithAlpha(0));
    else if (!fade)
        SetColor(Color::White);
    // Names the class so that the call isn't virtual. Otherwise it would reach the override that
    // called this method, and never end.
    PCPartSocket::ActivateLayer(layerName, fade);
}
void PCPartSocket::SetDirection(const Vector2& direction) {
    myAnimator->SetFloat("x", direction.X);
    myAnimator->SetFloat("y", direction.Y);
}
void PCPartSocket::SetIdle(bool idle, float /*speed*/) {
    myAnimator->SetBool("idleAction", idle);
}
void PCPartSocket::SetAttack(bool idle, const std::string& parameter) {
    // With idle false nothing is played or stopped. Any parameter other than "atkAction" picks
    // "ArAtk".
    if (idle) myAnimator->PlayFrom(parameter == "atkAction" ? "Atk" : "ArAtk", 0);
}
void PCPartSocket::SetSpeed(float speed) {
    myAnimator->Speed = speed;
}
float PCPartSocket::GetSpeed() {
    return myAnimator->Speed;
}

// --- The weapon

void PCWeaponSocket::ChangeColor(const Color& color, PCStandType stand) {
    if (stand == PCStandType::Horse) return SetColor(color.WithAlpha(0));
    PCPartSocket::ChangeColor(color, stand);
}
void PCWeaponSocket::ChangeColorNoAlpha(const Color& color, PCStandType stand) {
    // Since this leaves alpha 0, a later ChangeColorNoAlpha off the mount doesn't bring the weapon
    // back; ChangeColor or ActivateLayer does.
    if (stand == PCStandType::Horse) return SetColor(color.WithAlpha(0));
    PCPartSocket::ChangeColorNoAlpha(color, stand);
}
void PCWeaponSocket::ActivateLayer(const std::string& layerName, bool fade) {
    ActivateIfSeenIn({"StandLayer", "IdleLayer", "WalkLayer"}, layerName, fade);
}
void PCWeaponSocket::SetDirection(const Vector2& direction) {
    PCPartSocket::SetDirection(direction);
    constexpr int Before = 5, Behind = -5, JustBehind = -1;
    const int body = parentRenderer ? parentRenderer->SortingOrder : 0;
    const bool looksAway = direction.Y == 1;
    // With the body at 10, a bow is drawn at 5 when the player looks away and at 15 otherwise. A
    // shield goes to 9 only when he looks straight away; on a diagonal it stays at 15. Other
    // weapon types keep their order.
    if (_weaponType == WeaponType::Bow) spriteRenderer->SortingOrder = body + (looksAway ? Behind : Before);
    if (_weaponType == WeaponType::Shield)
        spriteRenderer->SortingOrder = body + (looksAway && direction.X == 0 ? JustBehind : Before);
}

// --- The mount and the dead body

void PCHorseSocket::ActivateLayer(const std::string& layerName, bool fade) {
    ActivateIfSeenIn({"HorseStandLayer", "HorseWalkLayer"}, layerName, fade);
}

void PCDeadSocket::SetAnimation(const List<std::string>& animations) {
    SetColor(Color::White);
    // The list must hold at least two clips, in the order of these two lines.
    myAnimator->ReplaceClip("70000000", animations[0]);
    myAnimator->ReplaceClip("70000002", animations[1]);
}
void PCDeadSocket::SetDead(bool bdead) {
    myAnimator->SetBool("Dead", bdead);
}
