// The page of the roulette: the player bets on up to two grades of beads, the server lays the wheel out and stops the
// needle, and what lies there pays.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/Tween.h"
#include "protocol/Forward.h"
#include "protocol/enums/Events.h"

class Button;
class ItemIcon_New;
class RouletteBettingSlider;
class RouletteEventBetGradeButton;
class RouletteEventNeedle;
class RouletteEventSlot;
class RouletteSlotSpawner;
class Text;

class RouletteEventCon : public Component {
public:
    void Open();
    std::string GetExplain();
    void UpdateTextRemainTryItem();
    void OnRecv_SP_ROULETTE_PROCESS(const SP_ROULETTE_PROCESS& result); // turns the wheel
    void SpinFailed(); // nothing will turn: the bets can be changed again

    // --- Presses
    void OnClick_SelectBetGrade(int gradeIndex); // bets on it, or no longer does
    void OnSliderValueChange_UpdateBetBoard(int i32Grade, int64_t i64Value);
    void OnClick_StartRoulette();
    void ClickExplainButton();

    void RefreshUI(); // for the next bets
    void StartIdleAnimation();
    void StopIdleAnimation();
    void ResetAllSlotEffects();

    Ref<Text> Text_Period;
    Ref<ItemIcon_New> Icon_RemainBetItem;
    Ref<SceneObject> Obj_Explain; // shown while there is no bet
    List<Ref<RouletteBettingSlider>> list_RouletteBettingSlider;
    List<Ref<RouletteEventBetGradeButton>> list_RouletteGradeBetButton; // by grade
    List<Ref<RouletteEventSlot>> list_RouletteSlot;
    Ref<Button> Button_Start;
    Ref<Text> Text_StartButton, Text_RemainBetItem;
    Ref<RouletteEventNeedle> _needle;
    Ref<RouletteSlotSpawner> Spawner; // makes the slots when the layout has none

    uint32_t indexTryItem = 0; // what is bet
    int remainBetItemCount = 0, remainTryCount = 0;
    int Max_Bet_Rank_Count = 2;
    eProcessState m_eProcessState = eProcessState::Idle; // the window stays until it is idle again
    List<int64_t> m_BetAmountByGrade;
    Dictionary<int, Ref<RouletteBettingSlider>> m_ActiveBetMap; // by grade
    bool _isLastSpinWin = false;
    Tween _seqIdle;

    RouletteEventCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void ResetWheel();
    void ShowTries();
    void LightStart();                    // once there are stakes
    void ShowBalance(int64_t staked = 0); // what a spin has won isn't told before the needle stands
    void PlaceBet(int grade);             // with a slider of its own
    void DropBet(int grade);
    void SetStake(int grade, int64_t wanted);
    int64_t AllStakes() const;
    void RefreshBoard();
    void LetGo(RouletteBettingSlider& slider);
    void OnSpinFinished(int slot, int rewardCount);
    void ShowResult(int rewardCount);
};
