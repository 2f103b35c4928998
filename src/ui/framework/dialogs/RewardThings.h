// The things of a reward, in the order in which they are shown.
#pragma once

#include "engine/Containers.h"

struct ClearReward;

struct RewardThings {
    RewardThings() = default;
    RewardThings(int item, int count, bool isBound = false) { Add(item, count, isBound); } // only this one
    // Made from the server's two lists, of items and of how many.
    template <typename Numbers, typename Sums>
    static RewardThings Of(const Numbers& items, const Sums& counts, bool areBound = false) {
        RewardThings things;
        for (int i = 0; i < items.Count(); ++i) things.Add(items[i], counts[i], areBound);
        return things;
    }
    // Made from items with their counts, as many tables list them.
    template <typename Pairs>
    static RewardThings OfPairs(const Pairs& items, bool areBound = false) {
        RewardThings things;
        for (const auto& [item, count] : items) things.Add(item, count, areBound);
        return things;
    }
    static RewardThings ForClearing(const List<ClearReward>& rewards, int times = 1); // of a dungeon, won so many times
    void Add(int item, int count, bool isBound = false, int step = 0) {
        _iIndexArr.Add(item);
        _bItemBoundType.Add(isBound);
        _iQtxArr.Add(count);
        Steps.Add(step);
    }
    // For the sum of several rewards: adds to what there is of this thing. Each piece of equipment is listed
    // separately, and so are bound and unbound things.
    void AddUp(int item, int count, bool isBound = false);
    // What ItemIcon_New::SetItemIcon wants: the enhancement step of equipment, or how many there are of another thing.
    int UpOrCount(int thing) const; // thing: its place in the lists

    // Each thing has an entry in each list. Only Add writes them.
    List<int> _iIndexArr;
    List<bool> _bItemBoundType;
    List<int> _iQtxArr; // how many of each item
    List<int> Steps;    // the enhancement step of each piece of equipment
};
