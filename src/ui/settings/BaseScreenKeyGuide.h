// Shows the keys of the shortcuts beside the controls of the main screen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class GUI_KeySetting_Elem;
enum class SHORTCUT_KEY : int32_t;

class BaseScreenKeyGuide : public Component {
public:
    void Open(); // shows the keys if the player has switched them on
    void Close();
    static bool GetKeyGuideEnable(); // whether the player has switched them on
    void SetKeyGuideEnable(bool enable);
    void OnMenuActive(bool on);       // the menu has opened or closed
    void OnMinimapActive(bool on);    // the same for the minimap
    void SetQuickWarpEnable(bool on); // on: the button for warping to a village is shown
    void SetPkEnable(bool on);        // on: the button for attacks on players is shown
    // Lights up the control whose key was pressed. What the key does, ShortcutInput does.
    void OnClickKey(SHORTCUT_KEY shortcutKey);
    void Refresh(); // after the player has chosen other keys

    Ref<SceneObject> MenuObject, MinimapObject, QuickWarpObject, PkObject;
    Ref<SceneObject> CoveredObject; // holds the keys that the menu covers

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    void ShowMinimapKeys();
    static constexpr const char* KEYGUIDE_ENABLE = "KeyGuideEnable";
    List<Ref<GUI_KeySetting_Elem>> GUI_Elems; // by shortcut
    bool minimapActivated = true, isMenuOpen = false;
};
