// Making items by the recipes of the client's table. Some recipes can only be used so often a day, and some dishes must
// be learned from a scroll first.
#include "server/items/Making.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/MakingTerms.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Shops.h"
#include "server/Feature.h"
#include "server/Mornings.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"
#include "server/shops/BuyingLimits.h"

namespace Server {

namespace {
// What one slot of a recipe takes of an item: `Count` pieces, or, of equipment, one piece that is enhanced to `Step`.
struct Material {
    bool IsWorn = false;
    int Count = 1, Step = 0;
};
struct RecipeKind {
    int Item = 0, Great = 0;
    int Count = 0, Price = 0, GreatRate = 0, Rate = 0; // as the table has them
    TimesLimit Limit;                                  // how often it can be used
    int Level = 0;                                     // the least; 0 for none
    bool IsTaught = false;                             // whether the player must learn the recipe from a scroll
    List<std::map<int, Material>> Slots;               // the materials; any one item of each slot will do

    MakingTerms Terms() const { return TermsOfMaking(Price, GreatRate, Rate, Count); }
    int LeftAfter(int made) const { return Limit.IsNone() ? Limits::MadeAtOnce : Limit.Most - made; }
};
struct Recipes {
    explicit Recipes(const World& world) {
        for (const Table::Row& row : world.ClientTable("ItemMakeInfo").Rows()) {
            RecipeKind& recipe = All[row.Int("index")];
            recipe.Great = world.KnownItem(row.Int("greatItem"));
            recipe.Item = world.KnownItem(row.Int("item"));
            recipe.Count = row.Int("count");
            for (int column = row.Place("materials1"); column < row.Place("price"); column += 2) {
                std::map<int, Material> slot;
                for (const auto& [item, number] : row.Pairs(column, column + 1)) {
                    if (item == 0) continue;
                    const bool isWorn = world.Items.at(world.KnownItem(item)).IsWorn;
                    slot[item] = isWorn ? Material{.IsWorn = true, .Step = number} : Material{.Count = number};
                }
                if (!slot.empty()) recipe.Slots.Add(slot);
            }
            recipe.Price = row.Int("price");
            recipe.GreatRate = row.Int("greatRate");
            recipe.Rate = row.Int("rate");
            recipe.Limit = TimesLimit::In(row);
            recipe.Level = row.Int("level");
        }
        for (const Table::Row& row : world.ClientTable("CookRecipe").Rows()) All.at(row.Int("dish")).IsTaught = true;
    }
    std::map<int, RecipeKind> All;
};
} // namespace

// How often a character or an account has used recipes with a limit.
struct UsedRecipes {
    BoughtGoods Goods;
};
static int TimesUsed(const GameServer& server, const Session& session, int recipe) {
    const TimesLimit& limit = server.world.Of<Recipes>().All.at(recipe).Limit;
    return TimesBought<UsedRecipes>(limit, server, session, recipe);
}

struct Learned {
    std::set<int> Dishes; // the recipes that the character has learned
};

int LearnDish(Player& player, const World& world, int recipe) {
    const auto& recipes = world.Of<Recipes>().All;
    const auto found = recipes.find(recipe);
    if (found == recipes.end() || !found->second.IsTaught) return ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE;
    return player.Self->Of<Learned>().Dishes.insert(recipe).second ? SUCCESS : ENUM_ALL_ERROR_ITEM_USE_NOT_USE;
}

// Sends how often each recipe with a limit was used, and which dishes are known. The client also asks for it whenever
// the player opens its window, which may stay open over night.
static void TellRecipes(GameServer& server, Session& session) {
    SP_MAKE_ITEM_COUNT_REFRESH answer;
    for (const auto& [recipe, kind] : server.world.Of<Recipes>().All)
        if (!kind.Limit.IsNone())
            answer.stMakeItemCountList[recipe].ui16Count = static_cast<uint16_t>(TimesUsed(server, session, recipe));
    for (const int dish : session.Playing->Self->Of<Learned>().Dishes)
        answer.stMakeItemCountList[dish].ui16BuyLimit = 1;
    session.Send(answer);
}
static void ListCounts(GameServer& server, Session& session, const CP_MAKE_ITEM_COUNT_REFRESH&) {
    TellRecipes(server, session);
}
static const Greeting greetingOfCooks([](GameServer& server, Session& session) {
    if (!session.Playing->Self->Of<Learned>().Dishes.empty()) TellRecipes(server, session);
});
static const EachMorning countsOfNewDay(TellRecipes);

// Pieces of this equipment that are neither locked nor in a preset.
static List<uint64_t> Spare(const Hero& hero, int item, int step) {
    List<uint64_t> found;
    for (const OwnedItem* each : FreeStacks(hero))
        if (each->Index == item && each->Step == step && hero.IsSpare(*each)) found.Add(each->Unique);
    return found;
}

// Whether the hero has what he has put into the slots of the recipe, for as many tries as he wants.
static bool HasMaterials(const Hero& hero, const RecipeKind& recipe, const CP_Make_Item& request) {
    // Several slots can take the same item, and of equipment also pieces of different steps.
    std::map<std::pair<int, int>, int64_t> neededOfStep;
    for (int slot = 0; slot < recipe.Slots.Count(); slot++) {
        const int item = request._i32MaterialIndex[slot];
        const auto found = recipe.Slots[slot].find(item);
        if (found == recipe.Slots[slot].end()) return false;
        const Material& material = found->second;
        int64_t& needed = neededOfStep[{item, material.IsWorn ? material.Step : 0}];
        needed += int64_t{material.Count} * request.iCount;
        const int held = material.IsWorn ? Spare(hero, item, material.Step).Count() : CountFree(hero, item);
        if (held < needed) return false;
    }
    return true;
}
// Whether the bag has room for what so many tries bring. Each is put into it by itself.
static bool HasRoomForMade(const Hero& hero, const World& world, const RecipeKind& recipe, int usual, int great) {
    Belongings tried = hero;
    const auto fit = [&](int item, int pieces, int tries) {
        const OwnedItem made{.Index = item, .Count = pieces};
        for (int i = 0; i < tries; ++i)
            if (!tried.TryToCarry(made, world.Items.at(item))) return false;
        return true;
    };
    const MakingTerms terms = recipe.Terms();
    return fit(recipe.Item, terms.Pieces, usual) && fit(recipe.Great, terms.GreatPieces, great);
}
static int WhyNot(GameServer& server, const Session& session, const CP_Make_Item& request) {
    Hero& hero = *session.Playing->Self;
    const auto& recipes = server.world.Of<Recipes>().All;
    const auto found = recipes.find(request.iIndex);
    if (found == recipes.end()) return ENUM_ALL_ERROR_MAKE_DATA_RECIPE_ERROR;
    const RecipeKind& recipe = found->second;
    const int times = request.iCount;
    const RecipeUse use{.IsKnown = !recipe.IsTaught || hero.Of<Learned>().Dishes.contains(request.iIndex),
                        .Level = hero.Level,
                        .LeastLevel = recipe.Level,
                        .Left = recipe.LeftAfter(TimesUsed(server, session, request.iIndex)),
                        .Times = times};
    if (!use.IsKnown) return ENUM_ALL_ERROR_MAKE_DATA_RECIPE_ERROR;
    if (WhyNotMade(use) || times < 1 || times > Limits::MadeAtOnce) return ENUM_ALL_ERROR_MAKE_COUNT_ERROR;
    if (!CanPay(hero, Currency::Coins, recipe.Terms().PriceOf(times))) return ENUM_ALL_ERROR_MAKE_MONEY_ERROR;
    if (!HasMaterials(hero, recipe, request)) return ENUM_ALL_ERROR_MAKE_DATA_ERROR;
    for (const int great : {0, times / 2, times}) // how many turn out great is only known afterwards
        if (!HasRoomForMade(hero, server.world, recipe, times - great, great))
            return ENUM_ALL_ERROR_MAKE_INVEN_COUNT_ERROR;
    return SUCCESS;
}

static void TakeMaterials(Player& player, const RecipeKind& recipe, const CP_Make_Item& request) {
    for (int slot = 0; slot < recipe.Slots.Count(); slot++) {
        const int item = request._i32MaterialIndex[slot];
        const Material& material = recipe.Slots[slot].at(item);
        if (!material.IsWorn) {
            Spend(player, item, material.Count * request.iCount);
            continue;
        }
        const List<uint64_t> spare = Spare(*player.Self, item, material.Step);
        for (int i = 0; i < request.iCount; i++) HandIn(player, spare[i], 1);
    }
    Pay(player, Currency::Coins, recipe.Terms().PriceOf(request.iCount));
}
// Makes the item once, with success or not, and counts that in the answer.
static void TryToMake(GameServer& server, Player& player, const RecipeKind& recipe, SP_Make_Item& answer) {
    const MakingTerms terms = recipe.Terms();
    const double success = 1.0 * terms.Success() / terms.Certain;
    const Player::Drawn drawn = player.DrawTry(success, terms.Certain);
    const bool isGreat = drawn.Number <= terms.Great;
    if (!drawn.IsSuccess) {
        answer._i32FailCount += 1;
        return;
    }
    (isGreat ? answer._i32PerpectCount : answer._i32SuccessCount) += 1;
    const ItemKind& made = server.world.Items.at(isGreat ? recipe.Great : recipe.Item);
    HandItem(player, made, isGreat ? terms.GreatPieces : terms.Pieces, Origin::Found);
}
static void Make(GameServer& server, Session& session, const CP_Make_Item& request) {
    Player& player = *session.Playing;
    SP_Make_Item answer;
    answer.iIndex = request.iIndex;
    answer.iResult = WhyNot(server, session, request);
    if (answer.iResult != SUCCESS) return session.Send(answer);
    const RecipeKind& recipe = server.world.Of<Recipes>().All.at(request.iIndex);
    TakeMaterials(player, recipe, request);
    for (int i = 0; i < request.iCount; i++) TryToMake(server, player, recipe, answer);
    if (!recipe.Limit.IsNone()) CountBought<UsedRecipes>(recipe.Limit, server, session, request.iIndex, request.iCount);
    session.Send(answer);
    if (const int made = answer._i32SuccessCount + answer._i32PerpectCount; made > 0)
        CountMission(player, server.world, enum_Achievement_Goal::Item_Craft, made);
    TellRecipes(server, session);
}
static const Answers<ListCounts, Make> making(Stage::Playing);

} // namespace Server
