// A card in the older window of results. Its reel spins through what could have come out, and stops at the result.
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
    // Lays the card face down. type: a RandomResultUIContainer::Kind; randomIDX: the result, a stone or a guardian.
    void SetCard(int type, int randomIDX, bool bBonus);
    void OpenItem();  // the player has pressed the card: the reel spins
    void QuickOpen(); // shows the result without spinning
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
    struct Source; // where one kind of results has its names and pictures
    static const Source& SourceOf(int type);
    struct State;
    int FillReel(const std::optional<Look>& result);
    void Show(const State& state); // begins an animation of the card
    void Finish();                 // the result is seen: its name appears, and the window counts the card

    Ref<Animator> myAnimator;
    int randomType = 0, Index = 0;
    int grade = 0;
    bool bClicked = false; // the card is turned, or is turning
};
