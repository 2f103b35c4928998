#include "map/ShadowEffect.h"

#include "engine/SceneObject.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"

COMPONENT(ShadowEffect, Component, FIELDS(bShadow, bPC, bNPC, bItem, Offset, Offrot, Offscale), ACTIONS())

Ref<SpriteRenderer> ShadowEffect::MakeCopy(const char* name, const std::shared_ptr<::Material>& material) {
    const Ref<SpriteRenderer> copy = SceneObject::Create(name, &Object())->AddComponent<SpriteRenderer>();
    copy->Sprite = sp_renderer->Sprite;
    copy->Size = sp_renderer->Size;
    copy->SetSharedMaterial(material);
    return copy;
}

void ShadowEffect::Started() {
    sp_renderer = GetComponent<SpriteRenderer>();
    if (!sp_renderer) return;
    if (bShadow) {
        sr = MakeCopy("Shadow", Material);
        sr->SortingLayer = "Shadow";
        sr->SortingOrder = sp_renderer->SortingOrder - 2;
        SceneObject& shadow = sr->Object();
        shadow.SetLocalPosition(Offset);
        shadow.SetLocalRotation(Quaternion::Euler(Offrot));
        shadow.SetLocalScale(Offscale);
    }
    if (!bPC && !bNPC && !bItem) return;
    sr2 = MakeCopy("Outline", MaterialOutline);
    sr2->Object().SetActive(false);
}

void ShadowEffect::Follow(SpriteRenderer& copy) {
    copy.Sprite = sp_renderer->Sprite;
    copy.FlipX = sp_renderer->FlipX;
    copy.Tint = sp_renderer->Tint;
    bForce = false;
}
// With a shadow a forced update is spent on that alone.
void ShadowEffect::LateStep() {
    if (sr && (bForce || sr->Sprite != sp_renderer->Sprite)) {
        Follow(*sr);
        if (sr->Object().ActiveSelf()) sr->Object().SetLocalPosition(Offset);
    }
    if (sr2 && sr2->Object().ActiveSelf() && (bForce || sr2->Sprite != sp_renderer->Sprite)) Follow(*sr2);
}

void ShadowEffect::Show() {
    if (sr) sr->Object().SetActive(true);
}
void ShadowEffect::Hide() {
    if (sr) sr->Object().SetActive(false);
}
void ShadowEffect::ShowOutLine() {
    if (!sr2) return;
    sr2->Sprite = sp_renderer->Sprite;
    sr2->SetSharedMaterial(MaterialOutline);
    sr2->Object().SetActive(true);
}
void ShadowEffect::HideOutLine() {
    if (sr2) sr2->Object().SetActive(false);
}
