// What the character list and the character creation share: the scenery of the job behind the preview, and the way into
// the world. The map's load is held back until the character has left and the screen effect is over:
//
//     MapLoadAnimDelay -> leave animation -> PlayScreenEffect -> OpeningEnd -> the game scene
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "protocol/Forward.h"

class EffectEndEvent;
class ScrollView;
class Skeleton;

class CharacterPanel : public Component {
public:
    void MapLoadAnimDelay(const SP_MapLoad& MapLoad);
    void OnSpineEvent(int track, const std::string& text);
    void OnSpineAnimEnd(int track, const std::string& animation);
    void OpeningEnd();

    void SetCharBg(int Job);
    void CharScrollValueChange(); // shows which way the list can still be scrolled
    virtual void Close() = 0;     // back to where the player came from

    Ref<ScrollView> ScrollRect;
    Ref<SceneObject> _Obj_ScrollDown, _Obj_ScrollUp;
    std::shared_ptr<SP_MapLoad> _MapLoad; // held back

protected:
    using Component::Component;
    void Step() override; // the back key

    struct Entering {
        int PcIndex, Number, Job;
        bool IsWoman;
        bool IsNew; // made just now
    };
    virtual Entering WhoEnters() const = 0;
    virtual void Leave() {} // the panel makes room
    virtual bool HidesArrows() const { return false; }

private:
    void PlayScreenEffect();
    // The effect whose end opens the world; none where the pack has no such art.
    static Ref<EffectEndEvent> EnterEffect(const Entering& who);
    Ref<Skeleton> leaving; // the figure
};
