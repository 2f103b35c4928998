// The older show of an attempt to enhance an item. Its animation sets the pace: hammer strokes, then the request to the
// server, and, once the answer has come, the result. Until the bar is full, the player can call it off.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ShowMusic.h"
#include "ui/older/OwnRequests.h"

class Animator;
class Image;
class ItemIcon;
class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;

// A stat with its values before and after the attempt.
class StatInfoListItem : public Component {
public:
    Ref<Text> Text_Before, Text_After;
    StatInfoListItem() : Component(Steps::None) {}
};

class ItemUpgradeTry : public Component {
public:
    // The uniques of the item, of the stone (0 only tells that there is none), and of the charms that the player spends
    // so that a failure can't harm the item (0: none).
    void Open(uint64_t item, uint64_t stone, uint64_t charms);
    void OpenTest(); // for developers: shows a failure without asking the server
    // The steps of the animation, as its events number them. Once the bar is full, the server is asked.
    enum AnimationEvent { FirstStroke, SecondStroke, ThirdStroke, LastStroke, BarIsFull, ResultIsDue = 10 };
    void OnAnimationEvent(int etype);
    void StartFadeOut();   // the animation darkens the screen before the result
    void BarReached_New(); // sends the request
    // Takes the server's answer to a request of this panel: a result code, and the item's step now. False when the
    // request came from elsewhere.
    static bool TakeAnswer(int result, int step);
    void ItemNetworkResult(int result, int step); // keeps the answer until the show is over
    void ApplyUpgradeResult();                    // changes the item as the answer says, and shows it
    void ButtonClick(); // closes the panel; before the bar is full, that calls the attempt off

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_ItemName, Text_Result, Text_UpBefore, Text_UpArrow, Text_UpAfter, Text_Button_Confirm;
    Ref<SceneObject> Image_ResultBg, StatContainer, SucEffObj;
    List<Ref<::StatInfoListItem>> StatInfoListItem;
    Ref<Image> Button_Confirm, FadeInOutImage;
    Ref<Animator> MyAnimator;

    ItemUpgradeTry() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    void Begin();
    void SetButton(const char* sprite, const char* key);
    void UseUp(uint64_t& unique);
    void ShowSuccess(int before, int after); // before, after: the item's steps
    void ShowStats(const _TextData_ItemInfo_New& row, int before, int after);
    void ShowLoss(int before, int after);
    void ShowSteps(int before, int after);
    void ShowDestroyed();
    void ApplyUnseen();
    void Leave();    // the way out of the panel: also draws the windows behind it anew
    void TryClose(); // its last step; a result that wasn't shown still counts, see Disabled
    Routine Fade();
    RunningRoutine fading;

    std::shared_ptr<ItemLiveData_New> target; // the item; in a test one that nobody owns
    uint64_t materialUnique = 0;              // the stone; 0 once it is gone, and in a test
    int stoneGroup = 0;                       // the EnchantGroup of the stone
    uint64_t luckyCharmUnique = 0;            // not 0: charms protect the item; the server takes them from the bag
    bool bTest = false;                       // opened by OpenTest: no server is asked
    enum class Phase {
        Hammering,
        Struck,   // the last stroke has fallen; until the bar is full, the button still closes the panel
        Asking,   // the server is asked
        Answered, // the answer is kept in iUpgradeResult
        Told,     // the item is changed
    };
    Phase phase = Phase::Hammering;
    bool bCancelable() const { return phase == Phase::Hammering; }
    bool bSetResult() const { return phase == Phase::Answered; } // the answer has come, but isn't shown yet
    int iUpgradeResult = 0, iUpgradeResultDetail = 0;            // the answer: the result code and the step
    ShowMusic music;
    OwnRequests requests;
};
