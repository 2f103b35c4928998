// The texts that float over the field: damage, misses, and the mark of staggered characters. Each kind has its own
// template and a list of free texts, which are used again. The kind is also the name of the text's object.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class DamageUI;
class RectTransform;

class HudManage : public Component {
public:
    // --- The kinds
    static constexpr const char *Damage = "ETC_EFF_UI_DamageReport", *OwnDamage = "ETC_EFF_UI_MyDamageReport",
                                *Critical = "ETC_EFF_UI_CriticalReport", *Missed = "ETC_EFF_UI_MissReport",
                                *Resisted = "ETC_EFF_UI_Registance", *Stiff = "ETC_EFF_UI_Stiffness",
                                *OwnStat = "ETC_EFF_UI_StatReport";

    // --- Showing them
    // color: Color::Clear keeps the one that the layout of this kind says. Returns none for an unknown kind.
    Ref<DamageUI> SetDamage(const std::string& DamageType, const std::string& damage, const Color& color,
                            const Vector3& point);
    void SetStiffness(const Vector3& point);
    Ref<SceneObject> FindDamage(const std::string& DamageType); // the template; none for an unknown kind
    void PoolDamage(const Ref<DamageUI>& text);
    void Show(bool on); // hides or shows all of them, with the rest of the interface

    Ref<RectTransform> _RectTr;                               // holds all of them: the rectangle of this object
    Ref<RectTransform> _MainCanvasTr;                         // the whole screen, on which places are measured
    Dictionary<std::string, List<Ref<DamageUI>>> _Dic_Damage; // free texts, by kind
    Dictionary<std::string, Ref<SceneObject>> _Dic_Prefabs;

    HudManage() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Ref<DamageUI> Take(const std::string& kind);
};
