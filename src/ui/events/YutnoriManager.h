// The page of the event window for the board game Yutnori. The player chooses a reward for the lap and throws sticks,
// and his piece walks to the station that the server sends. YutnoriUIManager shows the page, YutnoriMovement moves the
// piece.
#pragma once

#include "engine/Component.h"

class RectTransform;
class Text;
class YutnoriMovement;
class YutnoriRewardCon;
class YutnoriUIManager;

class YutnoriManager : public Component {
public:
    void Open();
    bool MovingCheck() const { return bYutMoving; } // true while a throw is shown; presses do nothing then

    // --- Presses
    void OnClickPlay();
    void OnClickSelectRewarad(); // opens the choice of a reward, once for each lap
    void OnClickBottomReward();  // hides the notice that a lap is complete
    void YutnotiTestAuto();      // for developers: plays on its own while throws are left; a second press stops it

    // --- The server's answers
    void Receive_PlayResult(int i32Result); // the result of a throw; the piece has its new station by then
    void Receive_SelectReward();            // the reward for this lap is chosen
    void EventProgressResult();             // the player has more throws, or fewer
    void CompleteLap();                     // the last throw, or the one that is being shown, ends the lap

    Ref<YutnoriMovement> _YutnoriMovement;
    Ref<YutnoriUIManager> _YutnoriUIManager;
    Ref<YutnoriRewardCon> _YutnoriRewardCoun;
    Ref<SceneObject> _YutnoriNotUsable;
    Ref<Text> Text_YutnoriNotUsable, _Text_EventPeriod;
    Ref<RectTransform> _YutnoriPanel; // scaled down on low screens
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;

protected:
    void Step() override;
    void Disabled() override { bYutMoving = false; } // hiding the page has ended the walk

private:
    static bool bYutPlaying();          // whether there are rewards for the present lap
    void NotUsableCheck(bool bPlaying); // covers the board if there are none
    void EndThrow();                    // the piece has arrived
    void FitToScreen();
    Routine PlayAlone();
    void GoOnAlone(); // chooses the first reward, or throws if a reward is chosen
    RunningRoutine playing;
    bool bYutMoving = false;    // from the result of a throw until the piece has arrived
    bool bYutCompleted = false; // the throw that is shown, or comes next, ends the lap
};
