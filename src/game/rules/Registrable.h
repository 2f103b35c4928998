// Which items of the inventory can now be registered in the collections (Game().listSuJibRegisterable_Item) and in the
// item book (its list_CanRegist_DogamItemIndex). Both lists are updated when the inventory changes; after registering
// something, call Update.
#pragma once

class _TextData_ItemDogam;

struct Registrable {
    static void Update();
    static bool IsAny();

    // --- The item book
    static bool CanRegister(const _TextData_ItemDogam& entry); // it isn't yet, and the bag has its item
    static bool IsHeld(int item);                              // whether the bag holds one that the book would take
    // How many items "register all" would put into the book; it leaves out enhanced ones.
    static int CountTogether();

    // --- Collections
    // Whether the bag holds what a place of a collection wants of this item: a piece of equipment with that enhancement
    // step, or so many of anything else. Bound and locked ones don't count.
    static bool CanGive(int item, int wanted);
};
