/*
 * Draws up to two copies of the object's sprite, a flattened shadow and a slightly larger outline,
 * as child objects. Started makes them once, by the flags as they are then. LateStep carries the
 * picture's sprite, order and tint over to them, and the show and hide methods only switch their
 * objects.
 */
#include "map/ShadowEffect.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/world/Renderer.h"

COMPONENT(ShadowEffect, Component, FIELDS(bShadow, bPC, bNPC, bItem, Offset, Offscale, ShadowColor, OutlineColor),
          ACTIONS(Show, Hide, ShowOutLine, HideOutLine))
OPTIONAL(ShadowEffect, Show, Hide) // for clips

Ref<SpriteRenderer> ShadowEffect::MakeCopy(const char* name, const Vector3& scale) {
    const Ref<SpriteRenderer> copy = SceneObject::Create(name, &Object())->AddComponent<SpriteRenderer>();
    copy->Object().Layer = Object().Layer;
    // With the usual Offscale, a picture of 2 by 2 gets a shadow of about 2.77 by 0.86.
    copy->Size = {sp_renderer->Size.X * scale.X, sp_renderer->Size.Y * scale.Y};
    return copy;
}
void ShadowEffect::Started() {
    sp_renderer = GetComponent<SpriteRenderer>();
    // Without a picture no copies are made, so LateStep has nothing to follow.
    if (!sp_renderer) return;
    if (bShadow) {
        _shadow = MakeCopy("Shadow", Offscale);
        _shadow->Object().SetLocalPosition(Offset);
        _shadow->SortingLayer = Renderer::ShadowLayer;
    }
    if (bPC || bNPC || bItem) {
        constexpr float Wider = 1.12f; // so that its rim is seen around the picture
        _outLine = MakeCopy("Outline", Vector3::One * Wider);
        _outLine->Object().SetActive(isOutlined);
    }
}

void ShadowEffect::Follow(const Ref<SpriteRenderer>& copy, const Color& color) const {
    const Color& own = sp_renderer->Tint;
    copy->Sprite = sp_renderer->Sprite;
    copy->SortingOrder = sp_renderer->SortingOrder - 1;
    // Alpha is multiplied too, so the copies fade with the picture: at an alpha of 0.5, the usual
    // shadow has 0.5 * 0.35 = 0.175.
    copy->Tint = {own.R * color.R, own.G * color.G, own.B * color.B, own.A * color.A};
}
void ShadowEffect::LateStep() {
    if (_shadow) Follow(_shadow, ShadowColor);
    if (_outLine) Follow(_outLine, OutlineColor);
}

void ShadowEffect::Show() {
    if (_shadow) _shadow->Object().SetActive(true);
}
void ShadowEffect::Hide() {
    if (_shadow) _shadow->Object().SetActive(false);
}
void ShadowEffect::ShowOutLine() {
    isOutlined = true;
    if (_outLine) _outLine->Object().SetActive(true);
}
void ShadowEffect::HideOutLine() {
    isOutlined = false;
    if (_outLine) _outLine->Object().SetActive(false);
}
