// The buttons for NPCs and loot near the player. A press on such a button is the same as a press on the NPC or on the
// loot.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Clickable;
class Image;
class Interact_Button_ManageMent;
class Text;
struct Sprite;

// A single button. Its picture or text is hidden if there is none.
class Interact_Button : public Component {
public:
    void SetImage(const std::shared_ptr<Sprite>& picture);
    void Set_Button_Text(const std::string& str);

    Ref<Button> _button;
    Ref<Text> _Bottom_Text;
    Ref<Image> _Image;

    Interact_Button() : Component(Steps::None) {}
};

// Chooses who gets a button, among those who are added: some keepers (HasButton in handlers/world/Appear.cpp), and loot
// that belongs to the player. Up to three that are within reach have one, in the order in which they appeared. All are
// known by their id in the field.
class PCExample {
public:
    explicit PCExample(Interact_Button_ManageMent& owner) : buttons(owner) {}
    void AddLisner(uint64_t Key, const Ref<Clickable>& object); // logs an error if this one is known already
    void RemoveLisner(uint64_t Key);                            // does nothing if this one isn't known
    void Set_DistanceValue();                  // the player's character has moved, so others may be near now
    void AddReachAbleList(uint64_t Unique);    // gives this one a button
    void RemoveReachAbleList(uint64_t Unique); // takes its button away

    Dictionary<uint64_t, Ref<Clickable>> _Dic_Interact_List;
    Dictionary<uint64_t, Ref<Interact_Button>> _Dic_Interact_Button; // those that have a button now

private:
    Interact_Button_ManageMent& buttons;
};

class Interact_Button_ManageMent : public Component {
public:
    Ref<Interact_Button> Active_Button();           // takes a button from the pool and puts it in front of the others
    void AddPool(const Ref<Interact_Button>& used); // puts a button back into the pool

    Ref<Interact_Button> Template;
    Ref<SceneObject> _gridLayout, _Pooled_Obj_Parent; // the parents of the buttons in use, and of those in the pool
    PCExample PCEvent{*this};

    Interact_Button_ManageMent() : Component(Steps::None) {}

private:
    List<Ref<Interact_Button>> pool;
};
