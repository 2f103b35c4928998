// Gathers the name plates of what stands in the field below one canvas, and hands them back when it leaves.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class CanvasManager : public Component {
public:
    void CanvasIn(uint32_t unique);
    void CanvasOut(uint32_t unique);
    bool CanvasCheck(uint32_t unique) const { return dic_CanvasGroup.Contains(unique); }

    Ref<SceneObject> tr_Parent;
    Dictionary<uint32_t, Ref<SceneObject>> dic_CanvasGroup;

private:
    // The plate and where it belongs; none for what isn't in the field.
    static std::pair<Ref<SceneObject>, Ref<SceneObject>> PlateOf(uint32_t unique);
};
