// The name plate: a canvas that floats over the head of a character, or over an item on the ground.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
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
    void FindFading(std::span<const Ref<SceneObject>> staying); // all but these marks go out of view with the name
    bool IsOwn() const;
    bool HasBars() const;                        // at least one is shown
    bool HasTrade() const;                       // an NPC whose role is written over the name
    bool HasSideMark() const;                    // in a siege, over the name instead of the title
    bool IsSoldier() const;                      // of a siege; he has many comrades with the same name
    bool Fights() const;                         // or is the player himself, who must always see where he is
    void SetVisible(bool isThere, bool isNamed); // isNamed: false hides the name, but not the marks
    void ShowTitle(const Rect& box, float unit); // box: that of the name; hidden if a panel covers the title
    void Raise(float height);                    // over its usual place, in world units
    void MoveAside(float units, float newLean);  // see `aside` and `lean`
    // Above the name, or closer to the head of who shows none, and clear of panels and of fighters. unit: pixels for
    // one unit of the canvas.
    void HangBubble(float unit, const NamePlaces::Owner& self);

    // --- Its place on the screen, among all others (OverheadCanvas_Names.cpp)
    static void SpreadNames();
    struct Spot;
    struct Name;
    void StayLegible(const Spot& spot); // enlarges the plate when the camera is far away
    float WidthBesideName() const;      // of the marks in its line, in units of the canvas
    // On the screen at the usual place, including the bars below it.
    std::optional<Rect> NameBox(const Spot& spot) const;
    std::optional<Rect> FaceBox(const Spot& spot) const;
    std::optional<Rect> WholeBox(const Spot& spot, const Name* name) const; // the figure with its name and its bars
    void FindHead(Spot& spot);      // finds the drawn head, which can be above that of the body
    void LieDown(const Spot& spot); // the same for a fallen player
    std::optional<Name> NameOverHead(const Spot& spot) const; // its place without other names; none out of view
    bool IsNameGone() const;                                  // though it has one
    NamePlaces::Owner BoxesOf(const Spot& spot, const Name* name) const;
    void HangName(const Name& name, const NamePlaces::Owner& placed);
    void HangNameless(); // for a plate without a name, which may still have marks

    Ref<Text> nameLabel, titleLabel; // the title stands over the name: a townsman's trade, or a player's honour
    std::vector<Ref<SceneObject>> bars, sideMarks;
    std::vector<Ref<SceneObject>> besideName; // marks in the line of the name
    std::vector<Ref<SceneObject>> signs;      // over the name: a crown, or the swords of the other faction
    float lowestName = 0, lowestBar = 0;      // where the name and the bars begin, in units of the canvas
    Ref<CanvasGroup> group;                   // the whole plate
    std::vector<Ref<CanvasGroup>> fading;     // what goes out of view with the name
    Ref<SpeechBubble> bubble;
    bool isSpeaking = false; // the bubble was shown when it was hung up last

    Ref<Character> owner;   // null for an item on the ground, and for people who only stand there
    Ref<SceneObject> body;  // of an NPC; null for players
    Ref<FieldThing> figure; // the drawn figure of an NPC
    // In world units: the plate's height over the head, and how much it was raised beyond that.
    float standing = 0, raised = 0;
    float aside = 0, lean = 0; // in units of the canvas: the way to a free place, and to the owner's middle
    Vector2 step;              // that way, as NamePlaces has it
    std::optional<bool> isSeen, isNameSeen; // what the groups show at present
    float head = 0;                         // how far the drawn head is above that of the body, in world units
    float growth = 1;                       // how much StayLegible has enlarged the plate
};
