// The page of the event window for the roulette: the player bets on up to two grades of beads. The server decides which
// beads lie on the wheel and where the needle stops; the bead there decides what the player wins.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/Tween.h"
#include "protocol/Forward.h"
#include "protocol/Limits.h"

class Button;
class ItemIcon_New;
class RouletteBettingSlider;
class RouletteEventBetGradeButton;
class RouletteEventNeedle;
class RouletteEventSlot;
class RouletteSlotSpawner;
class Text;

// The stages of the roulette, RouletteEventCon.
enum class eProcessState : int32_t {
    Null = 0,
    Idle = 1,
    AfterGameStart_WaitFixSlotList = 2,
    ServerWait_ForFix_SlotList = 3,
    FixSlotListAnimation_Wait_ClickSlotSelect = 4,
    SlotSelectAnimation = 5,
    Anim_Result = 6
};

class RouletteEventCon : public Component {
public:
    void Open();
    std::string GetExplain();
    void UpdateTextRemainTryItem();                                     // called when the player's beads have changed
    void OnRecv_SP_ROULETTE_PROCESS(const SP_ROULETTE_PROCESS& result); // spins the wheel
    void RequestEnded(); // without a result, the player can change his bets again

    // --- Presses
    void OnClick_SelectBetGrade(int gradeIndex); // adds a bet on this grade, or removes it
    void OnSliderValueChange_UpdateBetBoard(int i32Grade, int64_t i64Value);
    void OnClick_StartRoulette();
    void ClickExplainButton(); // the window's button for explanations

    void RefreshUI(); // clears the bets and prepares the wheel for the next spin
    void StartIdleAnimation();
    void StopIdleAnimation();
    void ResetAllSlotEffects();

    Ref<Text> Text_Period;
    Ref<ItemIcon_New> Icon_RemainBetItem;
    Ref<SceneObject> Obj_Explain; // shown while the player has made no bet
    List<Ref<RouletteBettingSlider>> list_RouletteBettingSlider;
    List<Ref<RouletteEventBetGradeButton>> list_RouletteGradeBetButton; // a button for each grade
    List<Ref<RouletteEventSlot>> list_RouletteSlot;
    Ref<Button> Button_Start;
    Ref<Text> Text_StartButton, Text_RemainBetItem;
    Ref<RouletteEventNeedle> _needle;
    Ref<RouletteSlotSpawner> Spawner; // creates the slots if the layout contains none

    uint32_t indexTryItem = 0;                      // the item with which the player bets
    int remainBetItemCount = 0, remainTryCount = 0; // the player's beads, and his tries for today
    int Max_Bet_Rank_Count = Limits::RouletteBets;
    eProcessState m_eProcessState = eProcessState::Idle;        // the player can't leave the page unless this is Idle
    List<int64_t> m_BetAmountByGrade;                           // the stake on each grade
    Dictionary<int, Ref<RouletteBettingSlider>> m_ActiveBetMap; // the slider of each grade on which the player bets
    bool _isLastSpinWin = false;
    Tween _seqIdle;

    RouletteEventCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void ResetWheel();
    void ShowTries();
    void LightStart();        // lights the start button if each bet has a stake
    void ShowBalance();       // shows the beads that are left after the stakes
    void PlaceBet(int grade); // shows a slider for the stake on this grade
    void DropBet(int grade);
    void MarkBets(); // marks the beads on which the player has bet
    void SetStake(int grade, int64_t wanted);
    int64_t AllStakes() const;
    void RefreshBoard();
    void OnSpinFinished(int slot, int rewardCount);
    void ShowResult(int rewardCount);
};
