// The buttons for who or what stands near: a press is the same as one on the shop's keeper, or on the loot.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Clickable;
class Image;
class Interact_Button_ManageMent;
class Text;
struct Sprite;

// One button. Without a picture or a text it doesn't show that part.
class Interact_Button : public Component {
public:
    void SetImage(const std::shared_ptr<Sprite>& picture);
    void Set_Button_Text(const std::string& str);

    Ref<Button> _button;
    Ref<Text> _Bottom_Text;
    Ref<Image> _Image;

    Interact_Button() : Component(Steps::None) {}
};

// Who could have a button, by the id in the field: shops and storages, and loot that belongs to the player. The nearest
// get one.
class PCExample {
public:
    explicit PCExample(Interact_Button_ManageMent& owner) : buttons(owner) {}
    void AddLisner(uint64_t Key, const Ref<Clickable>& object); // one button for each
    void RemoveLisner(uint64_t Key);                            // nothing when it isn't there
    void Set_DistanceValue();                                   // the own character has moved
    void AddReachAbleList(uint64_t Unique);                     // gives it a button
    void RemoveReachAbleList(uint64_t Unique);                  // takes it again

    Dictionary<uint64_t, Ref<Clickable>> _Dic_Interact_List;
    Dictionary<uint64_t, Ref<Interact_Button>> _Dic_Interact_Button; // of those that have one now

private:
    Interact_Button_ManageMent& buttons;
};

class Interact_Button_ManageMent : public Component {
public:
    Ref<Interact_Button> Active_Button();           // one to be dressed; the newest stands first
    void AddPool(const Ref<Interact_Button>& used); // takes it back

    Ref<Interact_Button> Template;
    Ref<SceneObject> _gridLayout, _Pooled_Obj_Parent; // around those in use, and the others
    PCExample PCEvent{*this};

    Interact_Button_ManageMent() : Component(Steps::None) {}

private:
    List<Ref<Interact_Button>> pool;
};
