// Which items of the inventory can now be registered in the collections (Game().listSuJibRegisterable_Item) and in the
// item book (its list_CanRegist_DogamItemIndex). Both lists are updated when the inventory changes; after registering
// something, call Update.
#pragma once

struct Registrable {
    static void Update();
    static bool IsAny();
    // Whether the bag holds what a place of a collection wants of this item: a piece of equipment with that enhancement
    // step, or so many of anything else. Bound and locked ones don't count.
    static bool CanGive(int item, int wanted);
    static bool IsHeld(int item); // whether the bag holds one that the item book would take
    // How many items "register all" would put into the item book; it leaves out enhanced ones.
    static int CountTogether();
};
