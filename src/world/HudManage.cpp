#include "world/HudManage.h"

#include "engine/Assets.h"
#include "engine/template/Templates.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "tables/DataHolder.h"
#include "world/DamageUI.h"

COMPONENT(HudManage, Component, FIELDS(), ACTIONS())

void HudManage::Created() {
    _RectTr = GetComponent<RectTransform>();
    Object().AddComponent<CanvasGroup>()->IsOfField = true;
}

// Whether texts of this kind move aside for others. The mark of staggering has its place, and whoever shows changes of
// stats moves their lines himself.
static bool MovesAside(const std::string& kind) {
    return kind != HudManage::Stiff && kind != HudManage::OwnStat;
}

Ref<DamageUI> HudManage::Take(const std::string& kind) {
    List<Ref<DamageUI>>* free = _Dic_Damage.Find(kind);
    while (free && !free->Empty()) {
        Ref<DamageUI> text = free->First();
        free->RemoveAt(0);
        if (!text) continue;
        text->Object().SetActive(true);
        return text;
    }
    Ref<SceneObject> pattern = FindDamage(kind);
    if (!pattern) return nullptr;
    Ref<SceneObject> copy = SceneObject::Copy(pattern, &_RectTr->Object());
    copy->SetName(kind);
    copy->SetActive(true);
    const Ref<DamageUI> text = copy->GetComponent<DamageUI>();
    if (text) text->MovesAside = MovesAside(kind);
    return text;
}

Ref<DamageUI> HudManage::SetDamage(const std::string& DamageType, const std::string& damage, const Color& color,
                                   const Vector3& point) {
    const Ref<DamageUI> text = Take(DamageType);
    if (!text) return nullptr;
    text->SetDamage(damage, color, point);
    return text;
}

void HudManage::SetStiffness(const Vector3& point) {
    if (Ref<DamageUI> mark = Take(Stiff)) mark->SetTarget(point);
}

// A layout of the content pack has priority over the client's own, unless the pack only has one that serves any name,
// and so knows nothing of this kind.
Ref<SceneObject> HudManage::FindDamage(const std::string& DamageType) {
    if (const Ref<SceneObject>* known = _Dic_Prefabs.Find(DamageType)) return *known;
    if (const auto& pack = DataHolder::Instance().AssetBundle_Prefab_Effect)
        if (auto entry = pack->Find(DamageType, ObjectTemplate::PackType); entry && !entry->IsForAnyName)
            Templates::SetLayout(DamageType, pack->Load<ObjectTemplate>(DamageType)->Layout);
    Ref<SceneObject> made = Templates::FindLayout(DamageType) ? Templates::Make(DamageType, &Object()) : nullptr;
    if (!made) return nullptr;
    made->SetActive(false);
    _Dic_Prefabs.Add(DamageType, made);
    return made;
}

void HudManage::Show(bool on) {
    _RectTr->GetComponent<CanvasGroup>()->SetAlpha(on ? 1 : 0);
}

void HudManage::PoolDamage(const Ref<DamageUI>& text) {
    const std::string& kind = text->Object().Name();
    if (!_Dic_Damage.Contains(kind)) _Dic_Damage.Add(kind, {});
    _Dic_Damage[kind].Add(text);
    text->Object().SetActive(false);
}
