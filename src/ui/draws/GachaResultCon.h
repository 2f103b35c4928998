// Shows the results of a draw as cards, and what the player can do next. When several draws follow each other, the next
// one starts by itself.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Animation;
class Button;
class Image;
class ListItem_GachaResult;
class SynthesisCon_Interface;
class Text;
class UICon_Gacha;
enum class GachaType : int32_t;
enum class SummonType : int32_t;

class GachaResultCon : public Component {
public:
    void SetResultList(GachaType Type, SummonType summonType, int Goobs, const List<int>& iReusltList);
    void Open(ListItem_GachaResult& card);
    void ClickAllOpen(); // opens all cards except the best ones; those open one by one, or with another press
    void ClickPerformanceSkipButton(); // switches the shows before results off, or on again
    static bool SkipsShows();

    Ref<SceneObject> _OneContainer, _MultiHalfContainer, _MultiContainer; // for 1 card, for 2 to 4 cards, and for more
    Ref<RectTransform> _LineRectTr;
    Ref<ListItem_GachaResult> _OneResult;
    // The cards of _MultiHalfContainer and of _MultiContainer.
    List<Ref<ListItem_GachaResult>> _ResultArrayHalf, _ResultArray;
    Ref<SceneObject> OpenOne, OpenAll; // the two labels of _AllOpenButton: for one card, and for several
    Ref<SceneObject> _AniObject, _LockObject, _AllOpenButton, _CloseButton, _PerformanceSkip, _PerformanceSkipGroup;
    Ref<Animation> _Animation;
    Ref<Button> _ReGachaButton, _ReGacha_Shop_Button, _AutoGachaCancle_Button, _Auto_Gacha_Button;
    Ref<Text> _ReGacha_Shop_Text, _AutoGachaCancleTimer_Text, _RamainCount_Text;
    Ref<Text> Text_Kept; // says that another draw doesn't take these results away

    Ref<UICon_Gacha> _UICon_Gacha;
    bool autoSynthesisCheck = false; // the following syntheses start by themselves

    GachaResultCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    List<Ref<ListItem_GachaResult>> Cards() const;
    void ShowSkip();
    void SetListItem();
    void ButtonCheck();
    void ButtonsBefore();
    void ButtonsAfter();
    void OfferSameItem(const std::string& none, const std::string& some);
    void ButtonCheck_Summon();
    void GoOnWithRun(int left);
    void OfferSamePrice();
    void ButtonCheck_Synthesis();
    void EndSyntheses(SynthesisCon_Interface& panel, const std::string& outcome);
    void GoOnWithSyntheses(bool hasBegun);
    void Usable(const Ref<Button>& button, bool on);
    // Shows how many draws or syntheses of a run are left.
    void TellRest(int left, int all, const std::string& outcome = "");
    void CountDown(std::function<void()> next);
    Routine CountdownCoroutine(std::function<void()> next);
    Routine WatchCards();
    Routine OpenCroutine();
    Routine AllOpenCroutine();
    void AutoGachaActive();

    List<int> _ResultList;
    GachaType _GachaType{};
    SummonType _SummonType{};
    int iSaveGoobs = 0; // the price of the draw, or PaidWithItem
    RunningRoutine watching, counting, opening;
};
