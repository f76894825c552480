#pragma once

#include <string>

namespace feature {

// What people say when there is nothing particular to say: any of the remarks of a type, or an empty text.
enum class Remark { Invitation = 0, Refused = 1, Rubbish = 2 };
std::string drawRemark(Remark type);

}  // namespace feature
