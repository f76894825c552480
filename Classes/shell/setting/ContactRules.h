#pragma once

#include <string_view>

// What the feedback form takes for an address to answer to. Both look for something that fits anywhere in the
// text.

// Lower-case letters, digits and dots around an @, with a suffix of at least two letters.
bool looksLikeEmail(std::string_view text);

// Seven digits in a row, or a service number: 400 or 800 and seven more digits or hyphens.
bool looksLikePhone(std::string_view text);
