// Who asks to join the army that the player's clan raises. The clan's master admits or refuses them; the other members
// only look on.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <span>

class Image;
class Text;
struct MercenaryRequest;

class ListItem_MercenaryRequest : public Component {
public:
    void Set(const MercenaryRequest& who);
    void LetAnswer(bool canAnswer);
    void ClickAccept();
    void ClickRefuse();

    Ref<Text> Text_Level, Text_Name, Text_Munpa;
    Ref<Image> Image_Job, Button_Accept, Button_Refuse;
    uint32_t uCUnique = 0;

    ListItem_MercenaryRequest() : Component(Steps::None) {}
};

class MercenaryRecruitAcceptCon : public Component {
public:
    void Open(int castle);
    void Close(); // back to the army
    void RequestListResult(int castle, std::span<const MercenaryRequest> people, bool canAnswer);
    void LetAnswer(bool canAnswer); // lights the buttons of all rows, or darkens them
    void Answer(uint32_t who, bool isAdmitted);

    Ref<SceneObject> Text_None; // shown while nobody asks to join
    List<Ref<ListItem_MercenaryRequest>> list_ListItem_MercenaryRequest;

    MercenaryRecruitAcceptCon() : Component(Steps::None) {}

private:
    int castleID = 0;
};
