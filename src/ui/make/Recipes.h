// Rules about recipes: what the player needs for one, and whether he can make it now.
#pragma once

#include "tables/items/TextData_ItemMakeInfo.h"

class Recipes {
public:
    using Recipe = _TextData_ItemMakeInfo_New;
    static const Recipe* Find(int index); // null if there is no such recipe
    static const Recipe* Of(int item);    // the recipe that makes this item
    static bool Take(int item);           // whether one of them uses this item up

    // What a recipe takes of an item each time: some pieces, or, of equipment, one piece with this enhancement.
    struct Material {
        int Item = 0, Count = 1;
        std::optional<int> Step = std::nullopt; // empty for what isn't equipment
    };
    static Material Needed(int item, int number); // number: as dic_MakeItemList has it
    enum class Locked { LeftOut, Counted };       // what becomes of items that the player has locked
    // How many times the bag has enough of it.
    static int EnoughFor(const Material& material, Locked locked = Locked::LeftOut);
    static bool Holds(const Material& material, int times) { return EnoughFor(material) >= times; }
    // Says why the player's own equipment doesn't count as material: because he wears it, or because it is enhanced.
    static std::string LeftOutNote(int equipment, int step);
    static int Made(const Recipe& recipe); // how often it was made in the present period
    static int Left(const Recipe& recipe); // how often it can still be made in this period
    static bool HasLevel(const Recipe& recipe);
    // Why the player can't use the recipe, whatever his bag has; empty if he can. Its rule is in
    // protocol/MakingTerms.h, for the server, too.
    static std::string WhyNot(const Recipe& recipe);
    static std::string WhyClosed(const Recipe& recipe); // the same, but it doesn't matter how often he has used it
    static std::string FromLevel(const Recipe& recipe); // "10레벨부터 제작 가능"
    static bool CanMake(const Recipe& recipe); // true if nothing prevents it, and the bag has materials to make it once

    // The name of the item in the colour of its rank, with how many a success gives: see MakingTerms.
    static std::string NameOf(const Recipe& recipe, int item, int pieces);
};
