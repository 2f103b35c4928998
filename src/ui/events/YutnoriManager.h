// The page of the board game: the player chooses a reward for the lap and throws the sticks, and the piece walks to
// where the server says. The display and the moving of the piece have components of their own on the same object.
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
    void NotUsableCheck(bool bPlaying); // covers the board when there is nothing more to win

    // --- Presses
    void OnClickPlay();
    void OnClickSelectRewarad();
    void OnClickBottomReward(int i32Reward);
    void YutnotiTestAuto(); // for developers: plays by itself while there are throws; again ends it

    // --- What the server says
    void Receive_PlayResult(int i32Result); // of a throw
    void Receive_SelectReward(int i32SelectKey);
    enum Change { Progress = 1, Throws, MoreThrows, LapDone };
    void EventProgressResult(Change what);

    static bool MovingCheck() { return bYutMoving; }
    // Of all boards
    static inline bool bYutMoving = false;    // a throw is being shown; presses do nothing
    static inline int iYutResult = 0;         // of the last throw
    static inline bool bYutCompleted = false; // a lap ends with this throw
    static inline bool bYutPlaying = true;    // there is still something to win

    Ref<YutnoriMovement> _YutnoriMovement;
    Ref<YutnoriUIManager> _YutnoriUIManager;
    Ref<YutnoriRewardCon> _YutnoriRewardCoun;
    Ref<SceneObject> _YutnoriNotUsable;
    Ref<Text> Text_YutnoriNotUsable, _Text_EventPeriod;
    Ref<RectTransform> _YutnoriPanel; // fits to the screen
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;

protected:
    void Step() override;

private:
    void FitToScreen();
    Routine PlayAlone();
    void GoOnAlone(); // its next step: the reward that is offered first, then a throw
    RunningRoutine playing;
};
