// The older show of an attempt to enhance an item. Its animation leads it: hammer strokes, then the request, and, once
// the answer is there, the result. Until the last stroke it can be called off.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ShowMusic.h"
#include "ui/older/OwnRequests.h"

class Animator;
class Image;
class ItemIcon;
class ItemLiveData_New;
class StatInfoListItem;
class Text;
class _TextData_ItemInfo_New;

class ItemUpgradeTry : public Component {
public:
    // Set both before it opens.
    uint64_t targetUnique = 0, materialUnique = 0;
    uint64_t luckyCharmUnique = 0; // 0 none; no window offers one

    void Open(bool test) { Open_New(test); }
    void Open_New(bool test); // a test asks no server
    void OnAnimationEvent(int etype);
    void StartFadeOut();
    void BarReached_New(); // the last stroke has fallen: sends the request
    // A success brings it to another step, by a curse to a lower one. Otherwise it stays as it is, sinks, loses all
    // steps, is destroyed, or sinks and is damaged.
    enum Outcome { Success, Kept, Sunk, Reset, Broken, Damaged, Refused, NotKnown = 100 };
    void ItemNetworkResult(int result, int detail); // an Outcome, and the step that it has now
    // Takes the server's answer if one of these has asked for it.
    static bool TakeAnswer(int code, int step);
    void ApplyUpgradeResult();
    void ButtonClick(); // calls it off, shows the result, or closes: whichever comes next
    void TryClose();

    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_ItemName, Text_Result, Text_UpBefore, Text_UpArrow, Text_UpAfter, Text_Button_Confirm;
    Ref<SceneObject> Image_ResultBg, StatContainer, SucEffObj;
    List<Ref<::StatInfoListItem>> StatInfoListItem;
    Ref<Image> Button_Confirm, FadeInOutImage;
    Ref<Animator> MyAnimator; // its "Result" says that it runs, that the answer is there, then the outcome

    bool bTest = false;                               // see Open_New
    bool bCancelable = false;                         // the last stroke hasn't fallen yet
    bool bSetResult = false;                          // the answer has come, and nobody has seen it
    int iUpgradeResult = 0, iUpgradeResultDetail = 0; // that answer: its Outcome and the step
    int iArrNum = 0;                                  // lines in use that tell of stats
    ShowMusic music;

    ItemUpgradeTry() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    void SetButton(const char* sprite, const char* key);
    void UseUp(uint64_t& unique);
    void ShowSuccess(const std::shared_ptr<ItemLiveData_New>& target, int before);
    void ShowStats(const _TextData_ItemInfo_New& row, int before, int after);
    void ShowLoss(const std::shared_ptr<ItemLiveData_New>& target, int before);
    void ShowSteps(int before, int after);
    void Destroy();
    void ApplyUnseen();
    void Leave(); // to the windows behind it
    Routine Fade();
    RunningRoutine fading;

    static Ref<ItemUpgradeTry> asking; // waits for the server
    OwnRequests requests;
};
