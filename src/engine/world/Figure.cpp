#include "engine/world/Figure.h"

#include "engine/ClassInfo.h"
#include "engine/draw/FigureArt.h"

COMPONENT(Figure, Component, FIELDS(Weapon, Mount, Tint, Scale, Title, Label, LabelColor, Health, Mark), ACTIONS())

Figure::Figure() : Component(Steps::None), look(std::make_unique<FigureLook>()) {}
Figure::~Figure() = default;

const FigureLook& Figure::Art() const {
    return *look;
}

void Figure::SetLook(Kind newKind, const std::string& newName) {
    kind = newKind;
    name = newName;
    *look = kind == Kind::Monster ? FigureLook::OfMonster(name) : FigureLook::OfPerson(name);
}
void Figure::SetPlayer(int job, bool isWoman, int variant) {
    kind = Kind::Player;
    *look = FigureLook::OfPlayer(job, isWoman, variant);
}

void Figure::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Figure&>(original);
    kind = other.kind;
    name = other.name;
    *look = *other.look;
}

void Figure::Enabled() {}
void Figure::Disabled() {}
