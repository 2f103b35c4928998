// Operations of start-up and login that are not written yet; a written one takes the place of its entry here.
#include "boot/login/CreateCharManager.h"
#include "boot/login/LoginUIMnanger.h"
#include "boot/login/SelectCharManager.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void SelectCharManager::MapLoadAnimDelay(const SP_MapLoad&) {
    NotBuilt("SelectCharManager::MapLoadAnimDelay");
}
[[gnu::weak]] void CreateCharManager::MapLoadAnimDelay(const SP_MapLoad&) {
    NotBuilt("CreateCharManager::MapLoadAnimDelay");
}
[[gnu::weak]] void LoginUIMnanger::LoginStart() {
    NotBuilt("LoginUIMnanger::LoginStart");
}
