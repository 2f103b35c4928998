// Shows a player's figure in everything that the item table has to wear: "developer PartChangeTest". It begins on
// grass, then stands on sand and stone by turns.
#pragma once

#include "art/field/FigureWear.h"
#include "tools/stage/ToolStage.h"

class AnimationToolCharacter;
class Text;

class PartChangeTest : public ToolStage {
public:
    // The next piece of its kind, and none behind the last one.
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
    std::string CurrentSceneName = "tavrin_test"; // neither of them: the first change leads onto sand

protected:
    void Created() override;

private:
    void Rotate(int& place, const std::string& words, WornPlace on);
    void BuildScene();
    void Dress(const std::string& name);

    Ref<AnimationToolCharacter> pc;
    Ref<SceneObject> ground;
    Wear wear = Wear::Nothing();
    int nChest = 0, nLeg = 0, nSword = 0, nBow = 0, nShield = 0, nCap = 0, nHorse = 0;
};
