#pragma once

#include <string>

// The MD5 digest in lower-case hexadecimal digits. Only the first 512 bytes count, and of those the ones
// before a NUL: the server compares passwords in this form.
std::string str2Md5(const std::string& text);
