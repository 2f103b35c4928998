// The base of the list of characters and of the panel that creates one: the scenery of the class behind the character,
// and the way into the world. The map isn't loaded before the character has left and the effect on the screen is over:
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
    void OnSpineEvent(int track, const std::string& text); // the leaving character's animation tells how far it is
    void OnSpineAnimEnd(int track, const std::string& animation);
    void OpeningEnd();

    void SetCharBg(int Job);      // shows the scenery of that class
    void CharScrollValueChange(); // shows which way the list can still be scrolled
    virtual void Close() = 0;     // leads back to the screen that the player came from

    Ref<ScrollView> ScrollRect;
    Ref<SceneObject> _Obj_ScrollDown, _Obj_ScrollUp;
    std::shared_ptr<SP_MapLoad> _MapLoad; // the order to load the map, kept until the effect is over

protected:
    using Component::Component;
    void Step() override; // handles the back key
    void Disabled() override;

    struct Entering {
        int PcIndex;           // a row of the character table
        int _iCharNum_Cashing; // its number in the list, or LoginCharView::NewCharacter
        int Job;
        bool IsWoman;
        bool IsNew; // the character was created just now
    };
    virtual Entering WhoEnters() const = 0;
    virtual void Leave() {} // hides what the panel shows, so that the character can leave
    virtual bool HidesArrows() const { return false; }

private:
    void PlayScreenEffect();
    void PlayToEnd(const Ref<EffectEndEvent>& effect, const Entering& who); // OpeningEnd follows it
    // Those of the way into the world. Both are null if the pack lacks one of them.
    struct Effects {
        Ref<EffectEndEvent> Enter; // behind the figure; the game keeps it as CharacterEnterEff
        Ref<EffectEndEvent> Fade;  // bright, above the cover: its end opens the world
    };
    static Effects MakeEffects(const Entering& who, const std::string& enterName, const std::string& fadeName);
    Ref<Skeleton> leaving; // the figure that leaves the screen
};
