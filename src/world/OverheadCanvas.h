// Lets a canvas float over the head of the character that it belongs to: its name plate.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class CanvasGroup;
class Character;
class FieldThing;
class SpeechBubble;
class Text;

class OverheadCanvas : public Component {
public:
    // Plates go out of view with the rest of the interface, behind the death window for example.
    static void HideAll(bool hide);
    // On the screen, as it is now: a plate or the own face that lies there, and whether windows and panels hide what
    // stands there.
    static std::optional<Rect> PlateUnder(const Rect& box);
    static bool IsCovered(const Rect& box);

    float Height = 0.1f;   // over the top of the head, in world units
    float Scale = 0.0125f; // world units for one unit of the canvas

protected:
    void Created() override;
    void Started() override;
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    static constexpr float LineHeight = 27; // of a name, in units of the canvas

    void FindLines(); // that are seen and hidden together with the name
    void HangOverHead();
    bool IsOwn() const;
    bool HasBars() const;                        // in view
    bool HasTrade() const;                       // a townsman: his name has no bars below it
    void SetVisible(bool isThere, bool isNamed); // the marks over the head stay without a name
    void ShowTitle(const Rect& box, float unit); // over the name in that box, unless a panel cuts it
    void Raise(float units);
    void MoveAside(float units, float newLean); // of the canvas
    void KeepBubbleClear(float unit, float aside);

    // --- All names together (OverheadCanvas_Names.cpp)
    // A name stands over its owner's head, and what is on the screen lies over it. It steps a little aside for other
    // names, for faces and for panels, and isn't seen when there is no room or when less than half of it would be.
    static const std::vector<Rect>& BoxesOfScreen(); // panels, buttons and labels
    bool IsOutOfSight(const Rect& box, float lineHeight, bool mayBeCut) const;
    struct Spot;
    struct Name;
    void StayLegible(const Spot& spot);                  // however far away the camera is
    std::optional<Rect> NameBox(const Spot& spot) const; // on the screen, at its own place, with the bars below it
    std::optional<Rect> FaceBox(const Spot& spot) const;
    void FindHead(const Spot& spot); // some are drawn larger than their body is
    void LieDown(const Spot& spot, bool isDead);
    std::optional<Name> NameOverHead(const Spot& spot) const; // where it would be if it were alone; none out of view
    void HangNameless();                                      // there may still be a mark over the head
    static void SpreadNames();
    int TurnOf(const Name& name) const;
    void PutName(Name& name, const std::vector<Name>& all);
    // What it puts up with to be seen, the worst last: panels cut it, and it covers a face besides.
    enum Cost { Nothing, IsCut, IsCutAndHidesFaces };
    bool FindPlace(Name& name, const std::vector<Name>& all); // false: none
    bool GoesTo(Name& name, std::span<const Vector2> ways, Cost most, const std::vector<Name>& all);
    bool IsFree(const Name& name, const Vector2& way, Cost most, const std::vector<Name>& all) const;

    Ref<Text> nameLabel, titleLabel; // the title stands over the name: a townsman's trade, or a player's honour
    std::vector<Ref<SceneObject>> bars;
    Ref<CanvasGroup> group;              // all of it
    std::vector<Ref<CanvasGroup>> lines; // with names and bars
    Ref<SpeechBubble> bubble;
    Ref<Character> owner;           // none for what lies on the ground
    Ref<SceneObject> crown;         // over the name of who wears one
    Ref<SceneObject> body;          // of who isn't a player
    Ref<FieldThing> figure;         // that is drawn for it
    float standing = 0, raised = 0; // in world units
    float aside = 0, lean = 0;      // in units of the canvas: the way to a free place, and to the owner's middle
    Vector2 step;                   // that way, in parts of the name's size
    bool isOfItem = false;
    std::optional<bool> isSeen, isNameSeen; // as told to the groups
    float head = 0;                         // the drawn one's height over where it should be, in world units
    float drawnTop = 0;                     // of who is seen there, in pixels
    float lowest = 34, lowestBar = 8;       // where names and bars begin, in units of the canvas
    float growth = 1;                       // of the plate
};
