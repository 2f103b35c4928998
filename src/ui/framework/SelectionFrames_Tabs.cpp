// Tabs and rows that are made by copying the first one, as many as are needed.
#include "ui/framework/SelectionFrames.h"

Ref<SceneObject> SelectionFrames::CloneTab(const Ref<SceneObject>& first) {
    Ref<SceneObject> copy = SceneObject::Copy(first, first->Parent());
    copy->SetActive(true);
    return copy;
}

void SelectionFrames::CheckAndCreateTab(List<Ref<SceneObject>>& list, int index) {
    while (list.Count() < index + 1) list.Add(CloneTab(list[0]));
}

void SelectionFrames::ActiveTab(List<Ref<SceneObject>>& list, int deactiveStartIdx) {
    for (int i = 0; i < list.Count(); ++i) list[i]->SetActive(i < deactiveStartIdx);
}
