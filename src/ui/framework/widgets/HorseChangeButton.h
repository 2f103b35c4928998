// A button among the developers' tools that puts the character on one mount after the other and shows its name. If the
// player has a mount of his own, it is always that one. The server isn't told. An attack gets the character off.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class HorseChangeButton : public Component {
public:
    List<std::string> _HorseName{"Pony", "Donkey", "Black"};
    Ref<Text> _ButtonText;

    void ClickHorseChange();
    void TextSet(); // chooses the model, Game().horseModelName, and writes it on the button
    std::string GetHorseModelName();

    HorseChangeButton() : Component(Steps::None) {}

protected:
    void Enabled() override { TextSet(); }

private:
    int _Index = 0;
};
