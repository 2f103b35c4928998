// A button among the developers' tools that goes through some models of mounts and shows the name of each. If the
// player has a mount of his own, it always shows that one. The character's mount stays as it is.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class HorseChangeButton : public Component {
public:
    List<std::string> _HorseName{"Pony", "Donkey", "Black"};
    Ref<Text> _ButtonText;

    void ClickHorseChange();
    void TextSet(); // writes the model on the button, and notes it in Game().horseModelName
    std::string GetHorseModelName();

    HorseChangeButton() : Component(Steps::None) {}

protected:
    void Enabled() override { TextSet(); }

private:
    int _Index = 0;
};
