#include "ui/chat/VillainMark.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

void ShowVillainMark(const Ref<SceneObject>& mark, const Text& words, bool isVillain) {
    constexpr float Gap = 8;
    mark->SetActive(isVillain);
    const RectTransform& place = *mark->Rectangle();
    RectTransform& line = words.Rectangle();
    line.SetOffsetMin({isVillain ? place.OffsetMax().X + Gap : place.OffsetMin().X, line.OffsetMin().Y});
}
