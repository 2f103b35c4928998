// The board of a relic: its picture, and on it a slot for each part, joined by lines in the order of restoring.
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
    void Open() { UpdateRelic(); }
    void UpdateRelic();
    void SelectRelic(const Ref<RelicIcon>& _SelectIcon);
    // That part, unless it is at its best already; then the first that isn't. False when there is none, and when the
    // first part of all was asked for.
    bool SelectNextRelic(int RelicPartsIndex);
    void OpenRelic(); // draws the chosen slot anew
    bool GetLock() const { return RelicLock; }
    const Ref<RelicIcon>& GetCurrentRelic() const { return SelectIcon; }
    // Where effects over a slot stand.
    Vector2 GetStepAnchoredPosition() const;
    Vector2 GetSlotAnchoredPosition(const Ref<RelicIcon>& relicIcon) const;
    Ref<RelicIcon> GetNextStepAnchoredPosition() const; // the slot to work on next
    bool CheckSlotShape() const;                        // the chosen slot has four corners, others eight
    bool IsRelicClimaxTry() const;                      // every part is at its best
    bool IsRelicClimaxComplete() const;

    std::function<void(const RelicIcon& slot)> OnSlot; // takes the presses of slots where the older window shows it
    Ref<RectTransform> RectTr;
    Ref<Image> RelicImage;
    List<Ref<RelicIcon>> RelicIcons;
    List<Ref<RelicLine>> Lines; // the first is copied for more
    int RelicIndex = 0;
    Ref<RelicIcon> SelectIcon;
    bool RelicLock = false; // no slot can be chosen
    Color ColectionColor{0.4f, 0.4f, 0.4f, 0.7f};

    RelicDetailCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void UpdateSlots();
    void AddLine();
};

class RelicIcon : public Component {
public:
    void UpdateIcon();
    void SetLine(); // to the slot before
    void SetLine(const Ref<RelicLine>& _Line);
    void ClickSlot();
    RelicIconState GetState() const { return State; }

    Ref<RectTransform> RectTr;
    Ref<RelicDetailCon> DetailCon;
    Ref<Image> Image_Relic, Image_Slot;
    Ref<RelicLine> Line;
    Ref<RelicIcon> PrevRelic;
    bool bIsShape4 = false; // its frame has four corners, others eight
    int RelicPartsID = 0;
    bool isActivated = false; // its part is restored,
    bool isMaxLevel = false;  // and that with its best outcome
    Ref<SceneObject> _ClimaxEff;

    RelicIcon();

protected:
    void Created() override;
    void Enabled() override;

private:
    void ComputeState();
    void SetRelicSprite(RelicSpriteType spriteType);
    RelicIconState State;
};
