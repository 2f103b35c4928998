// The base of tests of letters and rankings, which have long lists.
#pragma once

#include "ui/ScreenTest.h"

#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ListItem.h"

class SocialFixture : public ScreenTest {
protected:
    // Lets the next request be sent, as after an answer, and forgets the last one.
    void Forget() {
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
    static int CountShown(const Ref<InfinitScroll>& list) {
        return static_cast<int>(std::ranges::count_if(
            list->list_ListItem, [](const Ref<ListItem>& row) { return row->Object().ActiveSelf(); }));
    }
    template <typename Row>
    static Ref<Row> RowAt(const Ref<InfinitScroll>& list, int place) {
        return list->list_ListItem[place].As<Row>();
    }
};
