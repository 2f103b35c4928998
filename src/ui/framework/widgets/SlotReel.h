// A reel of pictures that spins and stops at the won picture. The last picture of the strip has to be the same as the
// first, so that the reel can turn without a gap. Call SetSpriteOne for each picture, then Init, then StartReel or
// DirectWinReel.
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
    List<Ref<Animator>> ItemsBg; // backgrounds of the pictures; their animator's "Rank" chooses the frame of the grade
    Ref<SceneObject> Reel;       // the strip with the pictures, which moves
    int ReelTimes = 2;           // whole rounds of a normal spin
    int SReelTimes = 2;          // whole rounds of a special spin, after it has begun to slow down
    float ReelTime = 1, SReelTime = 4; // the shortest time of both spins, in seconds

    void SetSpriteOne(int index, const std::string& sprite, int Rank);
    // Shows the first picture; the function is called when a spin has ended.
    void Init(int _winindex, CallOnReelEnds _callReelEnds);
    void DirectWinReel(); // shows the won picture without a spin, and doesn't call that function
    void StartReel(ReelSpin type);

    SlotReel() : Component(Steps::None) {}

private:
    static void SetGrade(Animator& back, int grade);
    // Rolls that many units from the first picture and slows down steadily. With a higher power it begins faster.
    Routine RollOut(float way, float seconds, int power);
    void End(); // the won picture is in view
    Routine ReelingNormal(float seconds);
    Routine ReelingSpecial(float seconds);
    void PlaceStrip(float y);
    // Moves the strip on by `way` units from the first picture, over as many rounds as that takes.
    void RollTo(float way);
    float WonPlace() const; // the place of the strip at which the won picture is in view
    float Round() const { return itemHeight * static_cast<float>(std::max(ItemsBg.Count() - 1, 1)); }

    float itemHeight = 199;
    int winIndex = 0;
    CallOnReelEnds callOnReelEnds;
    RunningRoutine reeling;
};
