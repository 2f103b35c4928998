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
    // Lays the card face down. randomType: a RandomResultUIContainer::Kind; randomIDX: the result, a stone or a
    // guardian.
    void SetCard(int randomType, int randomIDX, bool bBonus);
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
    enum class Motion { LiesFaceDown, Turns, IsOpen, OpensAtOnce };
    int FillReel(const Source& source);
    void Show(Motion motion); // begins an animation of the card
    bool IsRare() const;
    void Finish(); // the result is seen: its name appears, and the window counts the card

    Ref<Animator> myAnimator;
    std::optional<Look> result; // empty if it isn't in the table
    bool bClicked = false;      // the card is turned, or is turning
};
