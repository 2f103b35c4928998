// Rewards for players who come back after a long time, one for each day; a page of the older window of events. The days
// are locked until the player takes part.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <functional>
#include <optional>

class Image;
class ListItem_Event_CA;
class Skeleton;
class Text;

// A lock that moves a little while it is closed. It springs open and vanishes in light.
class EventLockObject : public Component {
public:
    // Springs open, and hides itself in the end. inLight: called while the light covers whatever the lock has closed.
    void SetOpen(std::function<void()> inLight);
    bool IsOpening() const { return opening.IsRunning(); }

    Ref<Skeleton> m_SkeletonAnimation; // the lock itself, within m_LockObject
    Ref<SceneObject> m_BackImage, m_LockObject;
    Ref<Image> m_LightImage;

    EventLockObject() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Opening(std::function<void()> inLight);
    Routine Shine(float from, float to);
    void SetLight(float alpha);
    RunningRoutine opening;
};

class EventContainer_CA : public Component {
public:
    void SetComebackeMemberAttend(); // shows the days, or the button to take part
    void RegistEvent();              // the player takes part
    void TakeReward();               // asks for the first reward that waits
    void RewardResult();             // called when the server has given it

    Ref<SceneObject> m_HideObject; // the button to take part
    Ref<SceneObject> m_Content;    // the days
    Ref<SceneObject> m_GoReward;   // shown while a reward waits
    Ref<Text> m_Text_EventPeriod;
    Ref<EventLockObject> m_LockObject;
    List<Ref<ListItem_Event_CA>> m_Days;

    EventContainer_CA() : Component(Steps::None) {}

private:
    std::optional<int> claimed; // the day, from 0, as the server's answer doesn't name it
};
