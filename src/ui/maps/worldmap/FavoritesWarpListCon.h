// The panel with the player's favourite places to warp to.
#pragma once

#include "ui/framework/UICon.h"

class InfinitScroll;
class _TextData_WarpInfo;

class FavoritesWarpListCon : public UICon {
public:
    void Open() override;
    void Close() override;
    void UpdateFavoritesWarpList();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> _InfinitScroll;
    List<const _TextData_WarpInfo*> List_WarpInfo;
};
