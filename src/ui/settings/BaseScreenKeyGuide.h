// Shows the keys of the shortcuts beside the controls of the main screen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class CanvasGroup;
class GUI_KeySetting_Elem;
enum class SHORTCUT_KEY : int32_t;

class BaseScreenKeyGuide : public Component {
public:
    void Open(); // if the player wants it
    void Close();
    static bool GetKeyGuideEnable(); // the player wants it
    void SetKeyGuideEnable(bool enable);
    void OnMenuActive(bool on);
    void OnMinimapActive(bool on);
    void SetQuickWarpEnable(bool on); // the warp to a village
    void SetPkEnable(bool on);
    void OnClickKey(SHORTCUT_KEY shortcutKey);
    void Refresh();

    Ref<SceneObject> MenuObject, MinimapObject, QuickWarpObject, PkObject;
    Ref<SceneObject> CoveredObject; // by the menu

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    static constexpr const char* KEYGUIDE_ENABLE = "KeyGuideEnable";
    List<Ref<GUI_KeySetting_Elem>> GUI_Elems, NeedToSetupElems;
    bool minimapActivated = true;
    Ref<CanvasGroup> keys; // out of view below windows
    bool areKeysSeen = true;
};
