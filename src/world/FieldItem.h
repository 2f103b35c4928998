// An item that lies on the ground.
#pragma once

#include "world/Clickable.h"

class Image;
class Text;

class FieldItem : public Clickable {
public:
    // --- (FieldItem.cpp)
    void Init(int x, int y, uint32_t _fieldUnique, int index, bool boundType);
    void OnRemove() override;
    std::string GetName() const override;
    void ShowOutLine() override;
    void HideOutLine() override;
    void SetItemEffect(); // the beam of its rank
    void ReleaseEffect();
    void ShowModel();
    void ShowName();                         // in the colour of its rank
    void DoDropEffect(const Int3& startpos); // lets it fly to its tile from that of whoever dropped it
    Routine DropProcess(Int3 startpos);

    int itemIndex = 0;
    bool boundType = false;
    Ref<EffectEndEvent> _ItemEffect;
    RunningRoutine dropRoutine;

    // --- Parts of its template
    Ref<Text> Text_Name;
    Ref<SceneObject> _bodyTr, HudCanvas;
    Ref<Image> ownerDebugImage;
};
