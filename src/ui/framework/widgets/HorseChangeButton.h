// A button for choosing among a few models of mounts, as long as the player has no mount of his own.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class HorseChangeButton : public Component {
public:
    List<std::string> _HorseName{"Pony", "Donkey", "Black"};
    Ref<Text> _ButtonText;

    void TextSet(); // writes the mount's name on the button
    std::string GetHorseModelName();
    void ClickHorseChange();

    HorseChangeButton() : Component(Steps::None) {}

protected:
    void Enabled() override { TextSet(); }

private:
    int _Index = 0;
};
