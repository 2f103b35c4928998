// An item that lies on the ground.
#pragma once

#include "world/Clickable.h"

class Image;
class Text;

class FieldItem : public Clickable {
public:
    // --- (FieldItem.cpp)
    using Clickable::Init;
    void Init(int x, int y, uint32_t _fieldUnique, CharacterType type, int index, bool boundType, DeadOrAlive isDead,
              uint32_t time);
    void OnRemove() override;
    std::string GetName() override;
    void ShowOutLine() override;
    void HideOutLine() override;
    void SetItemEffect(); // the glow of its rank
    void ReleaseEffect();
    void ShowModel(int index);
    void ShowName(const _TextData_ItemInfo_New& row, bool isBound); // in the colour of its rank
    // Lets it fly from the tile of who dropped it to its own.
    virtual void DoDropEffect(int index, bool boundType, const Int3& startpos, float DelayTime);
    Routine DropProcess(int index, bool boundType, Int3 startpos, float DelayTime);

    int itemIndex = 0;
    bool boundType = false;
    Ref<EffectEndEvent> _ItemEffect;
    RunningRoutine dropRoutine;

    // --- Parts of its template
    Ref<Text> Text_Name;
    Ref<SceneObject> _bodyTr, HudCanvas;
    Ref<Image> ownerDebugImage;
};

int RarityOf(const Clickable& object); // the rank of an item that lies there; 0 of others
