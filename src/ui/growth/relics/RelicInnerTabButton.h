// A row for a relic in the newer or the older window: its name, and how many of its parts are restored.
#pragma once

#include "ui/growth/relics/Type1TabButton.h"

class _TextData_RelicInfo;

class RelicInnerTabButton : public Type1InnerTabButton {
public:
    void SetRelicInfo(const _TextData_RelicInfo* _RelicInfo); // null hides the row
    const _TextData_RelicInfo* GetRelicInfo() const { return RelicInfo; }
    void ClickTab();
    void ShowSelected(bool on);

    std::function<void()> OnClick; // set by the older window; otherwise a press shows the relic in the newer one
    Ref<Text> Text_Progress;
    Ref<SceneObject> Img_Selected;

private:
    const _TextData_RelicInfo* RelicInfo = nullptr;
};
