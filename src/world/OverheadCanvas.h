// The name plate: a canvas that floats over the head of a character, or over an item on the ground.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/Canvas.h"
#include "world/NamePlaces.h"

#include <span>

class CanvasGroup;
class Character;
class FieldThing;
class SpeechBubble;
class Text;

class OverheadCanvas : public Component {
public:
    // Plates go out of view with the rest of the interface, behind the death window for example.
    static void HideAll(bool hide);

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

    void HangOverHead();
    void FindParts();
    bool IsOwn() const;
    bool HasBars() const;     // at least one is shown
    bool HasTrade() const;    // an NPC whose role is written over the name
    bool HasSideMark() const; // in a siege
    bool Fights() const;      // or is the player himself, who must always see where he is
    void SetVisible(bool isThere);
    void Raise(float height);                   // to this height over Hanging::Standing
    void MoveAside(float units, float newLean); // to this Hanging::Aside and Lean
    // Above the name, or closer to the head of who shows none, and clear of panels and of fighters. unit: pixels for
    // one unit of the canvas.
    void HangBubble(float unit, const NamePlaces::Owner& self);

    // --- Its place on the screen, among all others (OverheadCanvas_Names.cpp)
    static void SpreadNames();
    struct Spot;                                    // where it is on the screen now; the next three steps find out more
    void StayLegible(Spot& spot);                   // enlarges the plate when the camera is far away
    void FindHead(Spot& spot);                      // the drawn head can be above that of the body
    void FindName(Spot& spot) const;                // where it would be without other names
    float UnitAt(const Canvas::Place& place) const; // pixels for one unit of the canvas, if it hangs there
    void LieDown(const Spot& spot);                 // FindHead for a fallen player
    float WidthBesideName() const;                  // of the marks in its line, in units of the canvas
    // On the screen at the usual place, including the bars below it.
    std::optional<Rect> NameBox(const Spot& spot) const;
    std::optional<Rect> FaceBox(const Spot& spot) const;
    std::optional<Rect> WholeBox(const Spot& spot) const; // the figure with its name and its bars
    bool IsNameGone() const;                              // though it has one
    NamePlaces::Owner BoxesOf(const Spot& spot) const;
    void Hang(const Spot& spot, const NamePlaces::Owner& placed); // a plate without a name may still have marks

    Ref<Text> nameLabel, titleLabel; // the title stands over the name: a townsman's trade, or a player's honour
    std::vector<Ref<SceneObject>> bars, sideMarks;
    std::vector<Ref<SceneObject>> besideName; // marks in the line of the name
    Ref<SceneObject> crown;                   // over the name
    float lowestName = 0, lowestBar = 0;      // where the name and the bars begin, in units of the canvas
    Ref<CanvasGroup> group;                   // the whole plate
    Ref<SpeechBubble> bubble;
    bool isSpeaking = false; // the bubble was shown when it was hung up last

    Ref<Character> owner;   // null for an item on the ground, and for people who only stand there
    Ref<SceneObject> body;  // of an NPC; null for players
    Ref<FieldThing> figure; // the drawn figure of an NPC
    float growth = 1;       // how much StayLegible has enlarged the plate
    bool isSeen = true;

    // Where it hangs. Only Raise and MoveAside move it.
    struct Hanging {
        // --- Heights, in world units
        float Standing = 0; // over the top of the body: its place if the figure were drawn as tall as that
        float Head = 0;     // from Standing to its usual place over the drawn head, with no other name in its way
        float Raised = 0;   // from Standing to where it hangs now
        float Height() const { return Standing + Raised; }

        // --- To a side, in units of the canvas
        float Lean = 0;  // to the middle of the drawn figure
        float Aside = 0; // from there, as far as it has come on its way to the free place that Step names
        float ToSide() const { return Aside + Lean; }
        Vector2 Step; // as NamePlaces has it
    };
    Hanging hangs;
};
