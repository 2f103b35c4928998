// The board of a staged draw: closed boxes that the player opens one by one, or all at once. One of a high grade first
// plays a cut scene, for which the board makes room.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animator;
class Button;
class GachaResult;
class Image;
class RectTransform;
class Text;
class Toggle;

class GachaItem : public Component {
public:
    void Set(int grade, GachaResult& board);
    void OpenBox();
    void ShowOpened(); // the board is back

    int i32ItemGrade = 0;
    bool bIsOpened = false;
    bool bIsCheckedRank = false; // its cut scene was played, but it hasn't been seen open
    Ref<Animator> anim;
    Ref<Image> imgItemGrade;
    Ref<Text> txtItemName;
    Ref<Button> btnOpen;

    GachaItem() : Component(Steps::None) {}

private:
    Routine Pick();

    Ref<GachaResult> board;
};

class GachaResult : public Component {
public:
    static constexpr int FirstSpecial = 3, SecondBest = 4, Best = 5; // grades: A, S and R
    static std::string GetGradeName(int grade);
    static Color GetGradeColor(int grade);

    // Sorts the grades, if wanted, the best first.
    void SetGachaResult(List<int>& grades, bool sorting, const List<float>& speeds);
    void CheckAllBoxOpen();
    void OpenAllBox();
    void ClickClose();
    void ClickReOpen();

    std::function<void(int grade)> playGradeCutScene;
    std::function<void()> reOpen, closeBG;
    int i32MaxGrade = 0;

    Ref<GachaItem> objGachaItem; // the pattern of the boxes
    Ref<SceneObject> objContent;
    List<Ref<GachaItem>> listGachaItems;
    List<Ref<RectTransform>> listItemLocations;
    List<Ref<SceneObject>> listBGs; // by the best grade
    Ref<Button> btnAllOpen, btnClose, btnReOpen;
    Ref<Toggle> togSkipAllCutScene;

    GachaResult() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine CoOpenAllBox();
    Routine LiftLids();

    List<float> arrFAllOpenSpeed; // seconds
    bool bIsAllOpening = false;
    RunningRoutine coOpenAllBox;
};
