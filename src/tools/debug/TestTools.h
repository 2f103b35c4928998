// Small tools with which developers try one thing at a time. A driver script opens them by name, as in "developer
// CoolTest".
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"

class Image;
class InputField;
class SlotReel;
class Text;
enum class EffectShape;
enum class ReelSpin;

// Changes how many effects can exist at the same time.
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

// Shows how much memory the client uses.
class MemoryCheckTest : public Component {
public:
    Ref<Text> MemoryText;

protected:
    void Step() override;
};

// Shows how much memory effects need: each press makes many of them. They lie under the player's character and don't
// end.
class MemoryTest : public Component {
public:
    void CheckMemory();
    void ClickEff1(); // makes 101 effects at once
    void ClickEff2();
    void ClickEff3();

    Ref<Text> Text_Memory, Text_Eff1_Cnt, Text_Eff2_Cnt, Text_Eff3_Cnt;

protected:
    void Started() override;

private:
    void Add(EffectShape shape, int& count, const Ref<Text>& label);
    int eff1Cnt = 0, eff2Cnt = 0, eff3Cnt = 0;
};

// Starts the second countdown of the main screen. Each press makes it longer, and the fourth one hides it.
class TimeLimitTest : public Component {
public:
    void TestTimeLimit();

    TimeLimitTest() : Component(Steps::None) {}

private:
    size_t presses = 0;
};

// Opens the details of any item with any enhancement, and writes their size and place into the log.
class DetailOpenTest : public Component {
public:
    void Test();

    Ref<InputField> TextIndex, Up;

    DetailOpenTest() : Component(Steps::None) {}
};

// Shows a cool-down that begins halfway.
class CoolTest : public Component {
public:
    void TestCool();

    Ref<Image> Image_Cool;

    CoolTest() : Component(Steps::None) {}

private:
    Routine Cool(float rest, float whole);
};

// Spins a reel of ten items that stops at a chosen one. There is one button for the plain look, and one for that of
// good items.
class ReelTest : public Component {
public:
    void testReel();
    void testReel2();

    Ref<SlotReel> Reel;
    Ref<InputField> ResultIndex; // the place of that item on the reel, from 0

    ReelTest() : Component(Steps::None) {}

private:
    void Spin(ReelSpin type);
};

// Writes the gems into the log that lie in the enhancement window to be joined.
class GemCombineTest : public Component {
public:
    void Test();

    GemCombineTest() : Component(Steps::None) {}
};

// Writes some members as JSON and reads them back, which the log shows. Only its name tells of tiles.
class TileTest : public Component {
public:
    TileTest() : Component(Steps::None) {}

protected:
    void Started() override;
};

// Fetches all content packs with the label "ALL" when it is opened, and writes into the log how far it is.
class TestContentPacks : public Component {
public:
    TestContentPacks() : Component(Steps::None) {}

protected:
    void Started() override { Start(FetchAll()); }

private:
    Routine FetchAll();
};
