// Shows the results of a draw as cards, and what the player can do next. When several draws follow each other, the next
// one starts by itself.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"
#include "ui/draws/UICon_Gacha.h"

class Animation;
class Button;
class Image;
class ListItem_GachaResult;
class SynthesisCon_Interface;
class Text;

class GachaResultCon : public Component {
public:
    void SetResultList(const ShownDraw& draw); // shows these results, face down
    void ClickAllOpen();                       // opens all cards except the best ones, which the player opens himself
    void ClickPerformanceSkipButton();         // switches the shows before results off, or on again
    void AutoPerformanceSkip();                // hides the mark for that while syntheses follow each other
    static bool SkipsShows();

    Ref<SceneObject> _OneContainer, _MultiHalfContainer, _MultiContainer; // for 1 card, for 2 to 4 cards, and for more
    Ref<RectTransform> _LineRectTr;
    Ref<ListItem_GachaResult> _OneResult;
    // The cards of _MultiHalfContainer and of _MultiContainer.
    List<Ref<ListItem_GachaResult>> _ResultArrayHalf, _ResultArray;
    Ref<SceneObject> OpenOne, OpenAll;        // the two labels of _AllOpenButton: for one card, and for several
    Ref<SceneObject> _AniObject, _LockObject; // the effect with which the cards appear; the lock keeps presses away
    Ref<SceneObject> _AllOpenButton, _CloseButton, _PerformanceSkip, _PerformanceSkipGroup;
    Ref<Animation> _Animation;
    Ref<Button> _ReGachaButton;       // draws again for the same price, or makes the next synthesis
    Ref<Button> _ReGacha_Shop_Button; // draws again with another item of the same kind
    Ref<Button> _Auto_Gacha_Button, _AutoGachaCancle_Button; // begins a run of syntheses; ends any run
    Ref<Text> _ReGacha_Shop_Text, _AutoGachaCancleTimer_Text, _RamainCount_Text;
    Ref<Image> Image_AgainPrice; // the price on _ReGachaButton
    Ref<Text> Text_AgainPrice;
    Ref<Text> Text_ByHand; // says that the cards which are left want a press themselves
    Ref<Text> Text_Kept;   // says that another draw doesn't take these results away

    Ref<UICon_Gacha> _UICon_Gacha;

    GachaResultCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    // --- The cards (GachaResultCon.cpp)
    List<Ref<ListItem_GachaResult>> Cards() const; // those that are used for these results
    void SetListItem();
    void ShowSkip();
    Routine OpenCroutine(); // waits until the cards have appeared, then lets the player press them
    bool AreAllOpen() const;
    Routine WatchCards(); // waits until all cards are open, by themselves or by the player's presses
    Routine AllOpenCroutine();
    void ShowWayToOpen(); // _AllOpenButton while it opens anything, else Text_ByHand

    // --- The buttons (GachaResultCon_Buttons.cpp)
    void ButtonsBefore(); // while no card is open yet
    void ButtonCheck();   // once all are open: shows what the player can do next, or goes on with a run by itself
    // What stands below the cards.
    struct Foot {
        bool SamePrice = false, SameItem = false; // _ReGachaButton, _ReGacha_Shop_Button
        bool Run = false, Cancel = false;         // _Auto_Gacha_Button, _AutoGachaCancle_Button
        bool Close = true;
        bool Skip = true; // _PerformanceSkipGroup, for the next draw
        bool Kept = false;
        std::string Line{}; // _RamainCount_Text: how much of a run is left, what has come of it, or which item is used
    };
    void Show(const Foot& foot);
    // The same for each kind of draws.
    void ButtonCheck_Summon();
    void ButtonCheck_Redraw();
    void ButtonCheck_Synthesis();
    using Again = UICon_Gacha::Again;
    // They write on the button, and return what stands below the cards then. none, some: the keys of its texts
    Foot OfferSameItem(const Again& again, const char* none, const char* some);
    Foot OfferSamePrice(const Again& again);
    static void Allow(const Ref<Button>& button, bool on); // a button that isn't allowed is dark, and says why
    void GoOnSoon(std::function<void()> next);             // after a second, in which the player can end the run
    Routine CountdownCoroutine(std::function<void()> next);

    List<int> _ResultList;    // without empty places
    RunningRoutine opening;   // opens cards by itself; the player can't press them meanwhile
    RunningRoutine watching;  // waits for the last card
    RunningRoutine countdown; // until the next draw of a run
};
