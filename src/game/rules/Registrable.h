// What of the bag the collections and the item book take now: Game().listSuJibRegisterable_Item and the book's
// list_CanRegist_DogamItemIndex. They follow the bag by themselves; whoever changes what has been registered asks for
// it.
#pragma once

struct Registrable {
    static void Update();
    static bool IsAny();
    static int CountTogether(); // what registering all at once puts into the item book: nothing that is enhanced
};
