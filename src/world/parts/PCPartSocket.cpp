/*
 * Dresses and drives one part of a player. Clips come from a controller at hand, by name from the
 * parts that itemManage keeps or the pack, or as a plain list; each way ends with a white tint and
 * equipped set. Outlines and colour changes from outside depend on that flag, and Dequip clears it
 * and hides the sprite by its alpha. Init must have found the components before they are used;
 * Created and Equip call it if the renderer is missing.
 */
#include "world/parts/PCPartSocket.h"

#include "engine/Json.h"
#include "engine/world/Animator.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "map/ShadowEffect.h"
#include "tables/DataHolder.h"
#include "world/field/ItemManage.h"
#include "world/parts/PartController.h"

COMPONENT(PCPartSocket, Component, FIELDS(myAnimator, spriteRenderer, shadowEffect, bisMe), ACTIONS(Dequip))

std::shared_ptr<PartController> PartController::FromPack(const PackEntry& entry) {
    auto controller = std::make_shared<PartController>();
    controller->Name = entry.Name;
    Json clips = Json::Parse(entry.Bytes);
    // The entry is one JSON object: each name in it is an animator state, and its text is the clip
    // to play there.
    for (const std::string& state : clips.Names()) controller->Clips.Set(state, clips[state].Text());
    return controller;
}

Color PartColor(const Color& color, bool isOwn) {
    // Instance is tested before Game() is called, so a part can also be coloured while there is no
    // GameMain.
    bool isFilming = isOwn && GameMain::Instance && Game().bOperator[3];
    return isFilming ? color.WithAlpha(0) : color;
}

void PCPartSocket::Created() {
    if (!spriteRenderer) Init();
    Initflip();
}

void PCPartSocket::Disabled() {
    // Ends a load that is still under way, so that it doesn't dress a disabled part.
    Stop(bundleCoroutine);
    bundleCoroutine = nullptr;
}

void PCPartSocket::Init() {
    spriteRenderer = GetComponent<SpriteRenderer>();
    if (spriteRenderer) matOriginal = spriteRenderer->SharedMaterial();
    parentAnimator = Object().Parent() ? Object().Parent()->GetComponentInParent<Animator>() : nullptr;
    myAnimator = GetComponent<Animator>();
    shadowEffect = GetComponent<ShadowEffect>();
    Initflip();
    // On a part that isn't equipped yet this only clears bSelected.
    HideOutLine();
}

void PCPartSocket::SetColor(const Color& color) {
    spriteRenderer->Tint = PartColor(color, bisMe);
}

void PCPartSocket::SetShader(const std::string& shader) {
    // This is the renderer's shared material, so whatever else uses it changes too.
    if (matOriginal) matOriginal->Shader = shader;
}

void PCPartSocket::Initflip() {
    if (spriteRenderer) spriteRenderer->FlipX = false;
}

void PCPartSocket::ShowOutLine() {
    // Noted even while nothing is worn: EquipController looks at it and shows the outline once the
    // part is dressed.
    bSelected = true;
    if (equipped && shadowEffect) shadowEffect->ShowOutLine();
}

void PCPartSocket::HideOutLine() {
    bSelected = false;
    if (equipped && shadowEffect) shadowEffect->HideOutLine();
}

void PCPartSocket::EffSpriteForceUpdate() {
    if (shadowEffect) shadowEffect->ForceUpdate();
}

void PCPartSocket::EquipController(const std::shared_ptr<PartController>& controller) {
    for (const auto& [state, clip] : controller->Clips) myAnimator->ReplaceClip(state, clip);
    SetColor(Color::White);
    Initflip();
    equipped = true;
    if (bSelected) ShowOutLine();
}

void PCPartSocket::EquipController_New(const std::string& partName) {
    if (std::shared_ptr<PartController> known = Game().itemManage->m_dicPCPart.Get(partName)) {
        Log::Info("return : {} / {}", partName, Clock::RealTime());
        EquipController(known);
        return;
    }
    Stop(bundleCoroutine); // the part that was asked for last is the one to wear
    Start(bundleCoroutine, LoadPart(partName));
}

// The name is taken by value, because the routine runs on after the caller's string may be gone.
Routine PCPartSocket::LoadPart(std::string partName) {
    std::shared_ptr<AssetRequest<PartController>> request;
    if (const auto& pack = DataHolder::Instance().AssetBundle_PCParts)
        request = pack->LoadAsync<PartController>(partName);
    co_await Done(request);
    // The request stays null when the pack isn't open. Either way the part keeps the clips it had.
    if (!request || !request->Asset) {
        Log::Error("PCPart 파일이 없습니다. : {}", partName);
        co_return;
    }
    auto& known = Game().itemManage->m_dicPCPart;
    // Another socket may have loaded the same part during the wait. The first one stored is kept,
    // and both wear it.
    if (!known.Contains(partName)) known.Add(partName, request->Asset);
    EquipController(known[partName]);
}

void PCPartSocket::Equip(const List<std::string>& animations) {
    static constexpr const char* movements[] = {"ArAtk", "Atk", "HStand", "HWalk", "Idle", "Stand", "Walk"};
    static constexpr const char* directions[] = {"E", "N", "NE", "NW", "S", "SE", "SW", "W"};
    if (!spriteRenderer) Init();
    SetColor(Color::White);
    Initflip();
    equipped = true;
    int place = 0;
    // The list goes through all directions of one movement before the next: place 0 is ArAtk_E, 8
    // is Atk_E, 36 is Idle_S and 55 is Walk_W. It must hold at least 56 clips in this order.
    for (const char* movement : movements)
        for (const char* direction : directions)
            myAnimator->ReplaceClip(fmt::format("60000000_{}_{}", movement, direction), animations[place++]);
}

void PCPartSocket::Dequip() {
    Initflip();
    // Must come before equipped is cleared, since HideOutLine leaves the effect alone on a part
    // that isn't equipped.
    HideOutLine();
    equipped = false;
    Fade();
}

void PCPartSocket::Fade() {
    SetColor(spriteRenderer->Tint.WithAlpha(0));
}

void PCPartSocket::ChangeColor(const Color& color, PCStandType) {
    if (equipped) SetColor(color);
}

void PCPartSocket::ChangeColorNoAlpha(const Color& color, PCStandType) {
    float alpha = spriteRenderer->Tint.A;
    // An alpha of 0 means that the part is hidden, and a new colour must not bring it back. At an
    // alpha of 0.5 the new colour is shown half transparent.
    if (equipped && alpha > 0) SetColor(color.WithAlpha(alpha));
}

void PCPartSocket::ActivateLayer(const std::string& layerName, bool) {
    // All weights go to 0 first, so that the layer shown before doesn't mix with the named one.
    for (int layer = 0; layer < myAnimator->LayerCount(); ++layer) myAnimator->SetLayerWeight(layer, 0);
    myAnimator->SetLayerWeight(layerName, 1);
}

void PCPartSocket::ActivateShownIn(std::initializer_list<std::string_view> layers, const std::string& layerName,
                                   bool fade) {
    if (!equipped) return;
    // For a listed layer with fade set, the tint stays as it is, so a hidden part remains hidden.
    if (std::find(layers.begin(), layers.end(), layerName) == layers.end())
        Fade();
    else if (!fade)
        SetColor(Color::White);
    // Named with its class to reach the base version. A plain call would go to the override, which
    // calls this method again without end.
    PCPartSocket::ActivateLayer(layerName, fade);
}

void PCPartSocket::SetDirection(float x, float y) {
    myAnimator->SetFloat("x", x);
    myAnimator->SetFloat("y", y);
}

void PCPartSocket::SetIdle(bool idle, float) {
    myAnimator->SetBool("idleAction", idle);
}

void PCPartSocket::SetAttack(bool idle, const std::string& parameter) {
    // When idle is false the running clip goes on. Any parameter other than atkAction plays ArAtk.
    if (idle) myAnimator->Play(parameter == "atkAction" ? "Atk" : "ArAtk", 0);
}

void PCPartSocket::SetSpeed(float speed) {
    myAnimator->Speed = speed;
}

float PCPartSocket::GetSpeed() {
    return myAnimator->Speed;
}
