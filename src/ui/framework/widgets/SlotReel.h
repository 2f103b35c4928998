// A reel of pictures that spins and comes to rest on the one that was won. The last picture of the strip repeats the
// first, so that it can go round. The order of calls: SetSpriteOne for each, Init, then StartReel or DirectWinReel.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;
class Image;

enum class ReelSpin { Normal, Special };

class SlotReel : public Component {
public:
    using CallOnReelEnds = std::function<void()>;

    List<Ref<Image>> Items;
    List<Ref<Animator>> ItemsBg;       // their "Rank" chooses the frame of the grade
    Ref<SceneObject> Reel;             // the strip
    int ReelTimes = 2;                 // whole rounds of a normal spin,
    int SReelTimes = 2;                // and of a special one, from where it gets slower
    float ReelTime = 1, SReelTime = 4; // how many seconds these take at least

    void SetSpriteOne(int index, const std::string& sprite, int Rank);
    void Init(int _winindex, CallOnReelEnds _callReelEnds); // shows the first picture
    void DirectWinReel();                                   // shows the won one; nobody is called
    void StartReel(ReelSpin type);

    SlotReel() : Component(Steps::None) {}

private:
    static void SetGrade(Animator& back, int grade);
    Routine ReelingNormal(float seconds);
    Routine ReelingSpecial(float seconds);
    void PlaceStrip(float y);
    void RollTo(float way); // from the first picture, as often round as that takes
    float WonPlace() const; // of the strip, with the won picture in view
    float Round() const { return itemHeight * static_cast<float>(std::max(ItemsBg.Count() - 1, 1)); }

    float itemHeight = 199;
    int winIndex = 0;
    CallOnReelEnds callOnReelEnds;
    RunningRoutine reeling;
};
