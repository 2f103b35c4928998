// An area in the world map's list, with the NPCs and hunting grounds that lie in it. These are shown only while the
// area is open.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class RectTransform;
class WarpListItem;

class WarpList : public Component, public PoolAlbe {
public:
    void On();
    void Off();
    bool IsOn() const { return _IsOn; }
    void TurnArrow();                     // the arrow points up while some of its places are shown
    List<Ref<WarpListItem>> Rows() const; // the row of the area, and those of its places

    Ref<WarpListItem> warpListItem;            // the row of the area itself
    List<Ref<WarpListItem>> list_WarpListItem; // the rows of its places
    Ref<RectTransform> rect_This;              // the parent of all these rows
    Ref<SceneObject> Inner;                    // the parent of the places, which stand further to the right

    Ref<Component> Instantiate() override;
    void Init() override { OnPooled(); }
    void OnPooled() override;

    WarpList() : Component(Steps::None) {}

private:
    void Show(bool on);
    bool _IsOn = false;
};
