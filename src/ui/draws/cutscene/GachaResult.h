// The board with the results in CutSceneManager.h, which players don't see: closed boxes that the player opens one by
// one, or all at once. A box of a special grade first plays a cut scene, and the board is hidden meanwhile.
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

// Seconds between the steps when boxes open.
struct GachaPauses {
    float UntilNext = 0.3f;                 // when all are opened: from a box of a usual grade to the next one
    float BeforeScene[3]{0.3f, 0.3f, 0.3f}; // for each special grade: from its box to the cut scene
};

class GachaItem : public Component {
public:
    void Set(int grade, GachaResult& board);
    void OpenBox();
    void ShowOpened(); // the board appears again after a cut scene: shows the box open

    bool bIsOpened() const { return lid != Lid::Closed; }
    bool bIsCheckedRank() const { return lid == Lid::WaitsForScene; }

    int i32ItemGrade = 0;
    Ref<Animator> anim;
    Ref<Image> imgItemGrade;
    Ref<Text> txtItemName;
    Ref<Button> btnOpen;

    GachaItem() : Component(Steps::None) {}

private:
    Routine Pick();

    enum class Lid {
        Closed,
        WaitsForScene, // opens after the cut scene of this box, when the board appears again
        Open
    };
    Lid lid = Lid::Closed;
    Ref<GachaResult> board;
};

class GachaResult : public Component {
public:
    static constexpr int FirstSpecial = 3, Best = 5; // the special grades are called A, S and R
    static std::string GetGradeName(int grade);
    static Color GetGradeColor(int grade);
    static int LookOf(int grade); // all usual grades share the first look, 0; each special grade has its own

    void SetGachaResult(const List<int>& grades, const GachaPauses& speeds); // fills the board with closed boxes
    void CheckAllBoxOpen(); // once all boxes are open, shows the buttons that close the board or start anew
    void OpenAllBox();
    void ClickClose();
    void ClickReOpen();

    std::function<void(int grade)> playGradeCutScene; // plays the cut scene of a special grade
    std::function<void()> reOpen, closeBG;            // presents the draw once more; hides what lies behind the board
    int i32MaxGrade = 0;                              // the best grade on the board
    GachaPauses arrFAllOpenSpeed;

    Ref<GachaItem> objGachaItem; // the box that is copied for each result
    Ref<SceneObject> objContent;
    List<Ref<GachaItem>> listGachaItems;
    List<Ref<RectTransform>> listItemLocations;
    List<Ref<SceneObject>> listBGs; // the backgrounds; the best grade decides which one is shown
    Ref<Button> btnAllOpen, btnClose, btnReOpen;
    Ref<Toggle> togSkipAllCutScene;

    GachaResult() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine CoOpenAllBox();
    Routine LiftLids();

    bool bIsAllOpening = false;
    RunningRoutine coOpenAllBox;
};
