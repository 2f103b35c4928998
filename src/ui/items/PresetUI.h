// The row of buttons that switch between the player's presets. The main screen has one, and so have the equipment
// window and the clones. Those that the player hasn't opened yet are locked; a press offers to buy the next.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;
enum class enum_TextColor : int32_t;

class PresetButton : public Component {
public:
    enum class enum_SizeChange : int32_t { Change = 0, None = 1 };

    void ClickPresetButton();
    void ConfirmPresetOpen(bool confirm);
    enum Cost { Diamonds = 1, Coins = 2 };
    std::string GetCostTypeName(int iType) const; // the picture of such a price
    bool GetLock() const;
    void SetLock(bool IsLock);
    void SetSelect(bool IsSelect);
    void SetCooltime(); // shows the pause that follows a switch
    void StopCooltime();

    Ref<Text> _PresetIndexText;
    Ref<Image> _LockImage, _CooltimeImage;
    Ref<SceneObject> _SelectObject;
    int _PresetIndex = 0;
    enum_TextColor _enum_TextColor;                             // while it is chosen
    enum_SizeChange _enum_SizeChange = enum_SizeChange::Change; // whether the chosen one is larger
    RunningRoutine _CooltimeCoroutine;

    PresetButton();

protected:
    void Created() override;
    void Disabled() override { StopCooltime(); }

private:
    Routine ShowCooltime();
};

class PresetUI : public Component {
public:
    static void Choose(int preset);   // switches to one that is open, once its pause is over
    void UpdatePreset();              // as the player has them
    void SetPreset(int PresetNumber); // with that one chosen, for a clone

    List<Ref<PresetButton>> _Buttons;

    PresetUI() : Component(Steps::None) {}
};
