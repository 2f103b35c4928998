// Small tools with which developers try one thing at a time. The driver opens them by name: "developer CoolTest".
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"

class Image;
class InputField;
class SlotReel;
class Text;
enum class ReelSpin;

// Raises and lowers how many effects may live at once.
class EffectCountControlTest : public Component {
public:
    void LeftButtonClick();
    void RightButtonClick();

    Ref<Text> EffectMaxCountText;

    EffectCountControlTest() : Component(Steps::None) {}

protected:
    void Enabled() override { Add(0); }

private:
    void Add(int count);
};

// Shows what the process takes of the device's memory.
class MemoryCheckTest : public Component {
public:
    Ref<Text> MemoryText;

protected:
    void Step() override;
};

// Tells what effects cost: a press makes many that lie under the own character and stay.
class MemoryTest : public Component {
public:
    void CheckMemory();
    void ClickEff1(); // 101 at once
    void ClickEff2();
    void ClickEff3();

    Ref<Text> Text_Memory, Text_Eff1_Cnt, Text_Eff2_Cnt, Text_Eff3_Cnt;

protected:
    void Started() override;

private:
    void Add(int kind, int& count, const Ref<Text>& label);
    int eff1Cnt = 0, eff2Cnt = 0, eff3Cnt = 0;
};

// Runs the second countdown of the main screen, for longer with each press.
class TimeLimitTest : public Component {
public:
    void TestTimeLimit();

    TimeLimitTest() : Component(Steps::None) {}

private:
    uint32_t seconds = 0;
};

// Opens the details of any item, enhanced as far as one likes, and logs how large they are and where they stand.
class DetailOpenTest : public Component {
public:
    void Test();

    Ref<InputField> TextIndex, Up;

    DetailOpenTest() : Component(Steps::None) {}
};

// Runs a cool-down from its middle.
class CoolTest : public Component {
public:
    void TestCool();

    Ref<Image> Image_Cool;

    CoolTest() : Component(Steps::None) {}

private:
    Routine Cool(float rest, float whole);
};

// Spins a reel of ten known things to a chosen one, as plain cards do or as good ones.
class ReelTest : public Component {
public:
    void testReel();
    void testReel2();

    Ref<SlotReel> Reel;
    Ref<InputField> ResultIndex; // from 0

    ReelTest() : Component(Steps::None) {}

private:
    void Spin(ReelSpin type);
};

// Writes to the log what is laid together in the enhancement window to be joined.
class GemCombineTest : public Component {
public:
    void Test();

    GemCombineTest() : Component(Steps::None) {}
};
