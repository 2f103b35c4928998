// Shows a number of rows that aren't in a scroll list. If there are too few, it clones the first one; rows that aren't
// needed are hidden.
//
//     ShowRows(List_Reward, rewards.Count(), [&](int i, ListItem_Reward& row) { row.Set(rewards[i]); });
#pragma once

#include "ui/framework/UIManager.h"

template <typename Row, typename Fill>
void ShowRows(List<Ref<Row>>& rows, int count, Fill fill) {
    UIManager::CheckAndCreateTab(rows, count - 1);
    UIManager::ActiveTab(rows, count);
    for (int i = 0; i < count; ++i) fill(i, *rows[i]);
}
