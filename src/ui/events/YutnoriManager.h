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
    void NotUsableCheck(bool bPlaying); // covers the board if the player can't win anything more

    // --- Presses
    void OnClickPlay();
    void OnClickSelectRewarad();
    void OnClickBottomReward(int i32Reward);
    void YutnotiTestAuto(); // for developers: plays on its own while throws are left; a second press stops it

    // --- The server's answers
    void Receive_PlayResult(int i32Result); // the result of a throw
    void Receive_SelectReward(int i32SelectKey);
    enum Change { Progress = 1, Throws, MoreThrows, LapDone };
    void EventProgressResult(Change what);

    static bool MovingCheck() { return bYutMoving; }
    // Shared by all boards.
    static inline bool bYutMoving = false;    // presses do nothing while a throw is shown
    static inline int iYutResult = 0;         // the result of the last throw
    static inline bool bYutCompleted = false; // whether this throw ends a lap
    static inline bool bYutPlaying = true;    // whether the player can still win something

    Ref<YutnoriMovement> _YutnoriMovement;
    Ref<YutnoriUIManager> _YutnoriUIManager;
    Ref<YutnoriRewardCon> _YutnoriRewardCoun;
    Ref<SceneObject> _YutnoriNotUsable;
    Ref<Text> Text_YutnoriNotUsable, _Text_EventPeriod;
    Ref<RectTransform> _YutnoriPanel; // scaled down on low screens
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;

protected:
    void Step() override;

private:
    void FitToScreen();
    Routine PlayAlone();
    void GoOnAlone(); // chooses the first reward, or throws if a reward is chosen
    RunningRoutine playing;
};
