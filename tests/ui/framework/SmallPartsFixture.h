// The base of tests of small parts that layouts name with `with=`. A few lines of layout make the screen.
#pragma once

#include "InterfaceTest.h"

#include "engine/template/Templates.h"

class SmallPartsFixture : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        Templates::ReadFolder("content/layout");
    }
    Ref<SceneObject> Lay(const std::string& layout) {
        Templates::SetLayout("Test", "box fill=0\n" + layout);
        const Ref<SceneObject> made = Templates::Make("Test", &Screen->Object());
        App::RunFrames(2);
        return made;
    }
    static void Pass(double seconds) { EngineTest::Pass(seconds, 1 / 60.0); } // in frames of the usual length
};
