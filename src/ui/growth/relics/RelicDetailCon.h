// The board of a relic: its picture with a slot for each part. Lines connect the slots in the order in which the parts
// are restored.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class RectTransform;
class RelicIcon;
class RelicLine;
enum class RelicIconState : int32_t;
enum class RelicSpriteType : int32_t;

class RelicDetailCon : public Component {
public:
    // Lets the slots stand for the parts of this relic, in their order. A board whose layout names its relic stays as
    // it is.
    void Serve(int relic);
    void Open() { UpdateRelic(); }
    void UpdateRelic();                                  // draws the relic and all slots anew
    void SelectRelic(const Ref<RelicIcon>& _SelectIcon); // chooses this slot, and shows its part in the window
    // Chooses this part; the numbers of a relic's parts follow each other in their order. If it is at its best already,
    // chooses the first part of the relic that isn't; but if it is the first part itself, chooses none. Returns whether
    // a part was chosen.
    bool SelectNextRelic(int RelicPartsIndex);
    bool SelectUnfinished(); // chooses the first part that isn't at its best yet; false if all are
    void RedrawChosen() { OpenRelic(); }
    bool GetLock() const { return RelicLock; }
    const Ref<RelicIcon>& GetCurrentRelic() const { return SelectIcon; }
    // The place of the chosen slot, for effects over it.
    Vector2 GetStepAnchoredPosition() const;
    Vector2 GetSlotAnchoredPosition(const Ref<RelicIcon>& relicIcon) const;
    // The slot that the player should restore next.
    Ref<RelicIcon> NextSlot() const { return GetNextStepAnchoredPosition(); }
    bool HasFourCorners() const { return CheckSlotShape(); } // of the chosen slot; others have eight
    bool IsRelicClimaxTry() const;      // whether all parts have their best outcome, so that a climax can be tried
    bool IsRelicClimaxComplete() const; // whether each part that can have a climax has one

    // Called when a slot is pressed, if the board lies in the older window.
    std::function<void(const RelicIcon& slot)> OnSlot;
    Ref<RectTransform> RectTr;
    Ref<Image> RelicImage;
    List<Ref<RelicIcon>> RelicIcons;
    List<Ref<RelicLine>> Lines; // the layout has only the first line; the others are copies
    int RelicIndex = 0;
    Ref<RelicIcon> SelectIcon;
    bool RelicLock = false; // no slot can be chosen
    Color ColectionColor{0.4f, 0.4f, 0.4f, 0.7f};

    RelicDetailCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    // --- RedrawChosen, NextSlot and HasFourCorners under their names from outside
    void OpenRelic();
    Ref<RelicIcon> GetNextStepAnchoredPosition() const;
    bool CheckSlotShape() const;

    void UpdateSlots();
    void AddLine();
};

class RelicIcon : public Component {
public:
    void UpdateIcon();                         // shows how far the part is restored
    void SetLine();                            // draws the line to the slot before
    void SetLine(const Ref<RelicLine>& _Line); // the same, with this line from now on
    void ClickSlot();
    RelicIconState GetState() const { return State; }

    Ref<RectTransform> RectTr;
    Ref<RelicDetailCon> DetailCon;
    Ref<Image> Image_Relic, Image_Slot;
    Ref<RelicLine> Line;
    Ref<RelicIcon> PrevRelic;
    bool bIsShape4 = false;   // the frame has four corners, not eight
    int RelicPartsID = 0;     // the part's index in the table
    bool isActivated = false; // the part is restored
    bool isMaxLevel = false;  // the part is restored with its best outcome
    Ref<SceneObject> _ClimaxEff;

    RelicIcon();

protected:
    void Created() override;
    void Enabled() override;

private:
    void ComputeState(); // whether the part can be restored already
    void SetRelicSprite(RelicSpriteType spriteType);
    RelicIconState State;
};
