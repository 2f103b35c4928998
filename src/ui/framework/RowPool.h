// Rows without a list: shows as many as are needed, clones the first when they run short, and hides the rest.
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
