// The icon of a place on the world map. A press chooses that place.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Image;
class Text;

class LocalMapShortcutIcon : public Component, public PoolAlbe {
public:
    void SetPos(int iWarpID, Vector2 position); // hides the icon if there is no such place
    void NotUse();
    void ClickShortcut();

    int WarpInfoID = -1; // -1 while it isn't used
    Ref<Text> _Text_Name;
    Ref<Image> _Image;

    Ref<Component> Instantiate() override;
    void Init() override { NotUse(); }
    void OnPooled() override { NotUse(); }

    LocalMapShortcutIcon() : Component(Steps::None) {}
};
