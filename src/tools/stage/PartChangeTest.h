// Shows a player's figure in all equipment of the item table; "developer PartChangeTest" opens it. The figure first
// stands on grass, then each change of the scene leads to sand or stone.
#pragma once

#include "art/field/FigureWear.h"
#include "tools/stage/ToolStage.h"

class AnimationToolCharacter;
class Text;

class PartChangeTest : public ToolStage {
public:
    // Each puts on the next piece of its kind; after the last one comes none.
    void rotationCap();
    void rotationChest();
    void rotationLeg();
    void rotationSword();
    void rotationBow();
    void rotationShield();
    void rotationHorse();

    void SceneChange();
    void Logout();

    Ref<Text> Text_Worn;
    static constexpr std::string_view SandyScene = "Tavrin_test", StonyScene = "Tavrin_test2";
    // Neither of the two scenes, so the first change leads to the sandy one.
    std::string CurrentSceneName = "tavrin_test";

protected:
    void Created() override;

private:
    // prefabs: how the names of the prefabs begin that are of this kind
    void Rotate(int& place, std::initializer_list<std::string_view> prefabs, WornPlace on);
    void BuildScene();
    void Dress(const std::string& name);

    Ref<AnimationToolCharacter> pc;
    Ref<SceneObject> ground;
    Wear wear = Wear::Nothing();
    int nChest = 0, nLeg = 0, nSword = 0, nBow = 0, nShield = 0, nCap = 0, nHorse = 0;
};
