// A card of the older results: its reel spins through what could have come and stops on what has.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;
class Image;
class ParticleSystem;
class SlotReel;
class Text;

class ListItem_RandomResult : public Component {
public:
    void SetCard(int type, int randomIDX, bool bBonus); // a kind of RandomResultUIContainer
    void OpenItem();                                    // a press: the reel spins
    void QuickOpen();                                   // no spin
    bool IsTurned() const { return bClicked; }

    Ref<Text> Text_Name;
    Ref<Image> TextEff;
    Ref<SlotReel> myslot;
    Ref<SceneObject> OBBonus, Back;
    Ref<ParticleSystem> SpecialObj;

    ListItem_RandomResult() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    struct Look {
        std::string Name, Icon;
        int Grade = 0;
    };
    struct Source; // what one kind of results is, and where it is kept
    static const Source& SourceOf(int type);
    struct State;
    int FillReel(const std::optional<Look>& result);
    void Show(const State& state);
    void Finish();

    Ref<Animator> myAnimator;
    int randomType = 0, Index = 0;
    int grade = 0;
    bool bClicked = false; // face up, or turning
};
