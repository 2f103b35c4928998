// Which items of the inventory can now be registered in the collections (Game().listSuJibRegisterable_Item) and in the
// item book (its list_CanRegist_DogamItemIndex). Both lists are updated when the inventory changes; after registering
// something, call Update.
#pragma once

struct Registrable {
    static void Update();
    static bool IsAny();
    // How many items "register all" would put into the item book; it leaves out enhanced ones.
    static int CountTogether();
};
