/*
 * Keeps the account's name and the signed-out mark in the preferences, but its identity in the
 * secure store. SignOut sets the mark; Keep and PlayWithout delete it.
 */
#include "game/OwnAccount.h"

#include "engine/Preferences.h"

static constexpr const char *NameKey = "OwnAccount", *IdentityKey = "OwnIdentity", *SignedOutKey = "HasSignedOut";

std::string OwnAccount::Name() {
    return Preferences().GetText(NameKey);
}
std::string OwnAccount::Identity() {
    return SecureStore().GetText(IdentityKey);
}
bool OwnAccount::HasSignedOut() {
    return Preferences().GetInt(SignedOutKey) != 0;
}

void OwnAccount::Keep(const std::string& name, const std::string& identity) {
    Preferences().Delete(SignedOutKey);
    Preferences().SetText(NameKey, name);
    SecureStore().SetText(IdentityKey, identity);
}
void OwnAccount::PlayWithout() {
    Preferences().Delete(SignedOutKey);
    Preferences().Delete(NameKey);
}
// The name stays, so Name still returns it afterwards, while Identity has nothing left to sign in
// with.
void OwnAccount::SignOut() {
    ForgetIdentity();
    Preferences().SetInt(SignedOutKey, 1);
}
void OwnAccount::ForgetIdentity() {
    SecureStore().Delete(IdentityKey);
}
