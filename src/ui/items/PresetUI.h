// The row of buttons that switch between the player's presets of equipment. The main screen, the equipment window and
// the window of clones each have one. Presets that the player hasn't opened yet are locked; a press on one offers to
// buy the next.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <functional>

class Image;
class Text;
enum class enum_TextColor : int32_t;

// The button of a preset that isn't open yet has a padlock in place of its number, and no mark of the chosen one. So
// do the pages of fortunes.
void ShowPresetLock(const Ref<Text>& number, const Ref<SceneObject>& padlock, const Ref<SceneObject>& mark,
                    bool isClosed);

class PresetButton : public Component {
public:
    enum class enum_SizeChange : int32_t { Change = 0, None = 1 };

    void ClickPresetButton();
    void ConfirmPresetOpen(bool confirm);
    bool GetLock() const; // true until the player has opened this preset
    void Show(bool isChosen);
    void SetCooltime(); // shows how long the player has to wait after a switch
    void StopCooltime();

    Ref<Text> _PresetIndexText;
    Ref<Image> _LockImage, _CooltimeImage;
    Ref<SceneObject> _SelectObject;
    int _PresetIndex = 0;
    enum_TextColor _enum_TextColor;                             // colour of the number while the preset is chosen
    enum_SizeChange _enum_SizeChange = enum_SizeChange::Change; // whether the button of the chosen preset is larger
    RunningRoutine _CooltimeCoroutine;

    PresetButton();

protected:
    void Disabled() override { StopCooltime(); }

private:
    void SetLock(bool IsLock);
    void SetSelect(bool IsSelect);
    Routine ShowCooltime();
};

class PresetUI : public Component {
public:
    static void Choose(int preset);   // switches to that preset, if it is open and the pause is over
    void UpdatePreset();              // shows which presets are open and which one is in use
    void SetPreset(int PresetNumber); // shows that preset as the chosen one; used for a clone
    // Called by each press in place of all else, where the row isn't for the player's own equipment. preset: from 0.
    std::function<void(int preset)> Chosen;

    List<Ref<PresetButton>> _Buttons;

    PresetUI() : Component(Steps::None) {}

private:
    void MakeButtons(); // one for each preset
};
