/*
 * Lists each way to sign in with its name as text; the argument's value is ignored.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(SocialLoginType) {
    using enum SocialLoginType;
    static constexpr EnumMember members[] = {{None, "None"},   {Google, "Google"}, {FaceBook, "FaceBook"},
                                             {Apple, "Apple"}, {Guest, "Guest"},   {Email, "Email"}};
    return members;
}
