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
    // For layouts: fades the icon in or out in AnimTimes steps, for which it needs a CanvasGroup. The window itself
    // shows and hides icons at once.
    void OpenAnim_Cor(bool IsOn);

    int WarpInfoID = -1; // -1 while it isn't used
    Ref<Text> _Text_Name;
    Ref<Image> _Image;
    float _f_WaitTime = 0.05f; // seconds for all steps together, but each takes at least a frame
    int AnimTimes = 50;

    Ref<Component> Instantiate() override;
    void Init() override { NotUse(); }
    void OnPooled() override { NotUse(); }

    LocalMapShortcutIcon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Routine Fade(bool isOn);
    RunningRoutine _IE_OpenAnim;
};
