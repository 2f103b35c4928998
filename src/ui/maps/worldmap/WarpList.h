// An area on the world map's list, with the people and hunting grounds in it. They show while it is open.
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
    void TurnArrow(); // up while some of them show

    Ref<WarpListItem> warpListItem;            // the area's own row
    List<Ref<WarpListItem>> list_WarpListItem; // those in it
    Ref<RectTransform> rect_This;              // holds all of them
    Ref<SceneObject> Inner;                    // and those in it, farther in

    Ref<Component> Instantiate() override;
    void Init() override { OnPooled(); }
    void OnPooled() override;

    WarpList() : Component(Steps::None) {}

private:
    void Show(bool on);
    bool _IsOn = false;
};
