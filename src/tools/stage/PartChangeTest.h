// A player's figure on a meadow; "developer PartChangeTest" opens it. The figure first stands on grass, then each
// change of the scene leads to sand or stone.
#pragma once

#include "tools/stage/ToolStage.h"

class PartChangeTest : public ToolStage {
public:
    // These only count; the figure stays as it is.
    void rotationCap() { ++nCap; }
    void rotationChest() { ++nChest; }
    void rotationLeg() { ++nLeg; }
    void rotationSword() { ++nSword; }
    void rotationBow() { ++nBow; }
    void rotationShield() { ++nShield; }

    void SceneChange();
    void Logout();

    int nChest = 0, nLeg = 0, nSword = 0, nBow = 0, nShield = 0, nCap = 0;
    static constexpr std::string_view SandyScene = "Tavrin_test", StonyScene = "Tavrin_test2";
    // Neither of the two scenes, so the first change leads to the sandy one.
    std::string CurrentSceneName = "tavrin_test";

protected:
    void Created() override;

private:
    void BuildScene();
    Ref<SceneObject> ground;
};
