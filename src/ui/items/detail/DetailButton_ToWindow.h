// Buttons that open another window for the item, and checks that these windows need.
#pragma once

#include "game/items/ItemLiveData_New.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/detail/DetailButtons.h"

// Opens a window and then calls `go` with it.
template <typename Window>
void OpenAnd(enum_UICon kind, std::function<void(Window& window)> go) {
    UIManager::instance->UIOpen(kind, [go](enum_UICon opened) {
        if (const auto window = UIManager::instance->Find<Window>(opened)) go(*window);
    });
}

class DetailButton_ToWindow : public NamedDetailButton {
public:
    using Test = bool (*)(const _TextData_ItemInfo_New& row); // can the window do something with such an item?
    DetailButton_ToWindow(const Ref<ItemDetailCon_Base>& panel, const char* name, enum_UICon window,
                          Test fits = nullptr)
        : NamedDetailButton(panel, name), window(window), fits(fits) {}
    void Click() override;
    State Judge(bool) override { return Fits() ? Usable : Refused; }

protected:
    bool Fits() const { return Row() && (!fits || fits(*Row())); }
    virtual void Go(); // opens the window
    template <typename Window>
    void GoAnd(std::function<void(Window& window)> then) const { // for a Go that does something there
        OpenAnd<Window>(window, std::move(then));
    }

private:
    enum_UICon window;
    Test fits;
};

// True, with a message, on world servers: they have few of these windows.
bool IsRefusedByWorldServer();
void CloseDetails();

template <ItemDetailType Type>
bool IsOfType(const _TextData_ItemInfo_New& row) {
    return row.iItem_DetailType == ToInt(Type);
}
// `tells` shows a message if the item is locked
bool IsLocked(const std::shared_ptr<ItemLiveData_New>& item, bool tells);
