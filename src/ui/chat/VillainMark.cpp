#include "ui/chat/VillainMark.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

void ShowVillainMark(const Ref<SceneObject>& mark, const Text& words, bool isVillain) {
    constexpr float Gap = 8;
    mark->SetActive(isVillain);
    RectTransform& line = words.Rectangle(); // it stands in a box of its own, which begins where the mark does
    line.SetOffsetMin({isVillain ? mark->Rectangle()->Width() + Gap : 0, line.OffsetMin().Y});
}
