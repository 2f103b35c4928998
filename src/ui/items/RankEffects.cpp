/*
 * Keeps the effects a row has used, by name, and shows at most one at a time.
 */
#include "ui/items/RankEffects.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"

void RankEffects::Show(SceneObject& row, const std::string& effName, int above) {
    for (const auto& [name, effect] : effDic) ShowPart(effect, false);
    if (effName.empty()) return;
    Ref<SceneObject> effect = effDic.Get(effName);
    if (!effect) {
        auto taken = Game().OutPoolEffect_UI(effName, &row);
        // Nothing is stored on failure, so the next call with this name tries again.
        if (!taken) return;
        effect = &taken->Object();
        if (RectTransform* rectangle = effect->Rectangle()) rectangle->Stretch();
        // The place among the row's parts is set only when the effect is first taken.
        effect->SetSiblingIndex(above);
        effDic.Set(effName, effect);
    }
    effect->SetActive(true);
}
