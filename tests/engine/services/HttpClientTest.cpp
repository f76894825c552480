#include <gtest/gtest.h>

#include <algorithm>

#include "engine/services/HttpClient.h"
#include "tests/engine/services/HttpTestServer.h"

namespace {

using engine::HttpClient;
using engine::HttpRequest;
using engine::HttpResponse;

class HttpClientTest : public testing::Test {
  protected:
    ~HttpClientTest() override { client.shutdown(); }

    HttpResponse exchange(const std::string& url, const std::string& body = {}) {
        HttpResponse result;
        client.send({url, body, "tag"}, [&](const HttpRequest& request, const HttpResponse& response) {
            EXPECT_EQ(request.tag, "tag");
            result = response;
        });
        EXPECT_TRUE(deliverAll([&] { client.deliver(); }, [&] { return client.pending(); }));
        return result;
    }

    HttpTestServer server;
    HttpClient& client = HttpClient::instance();
};

TEST_F(HttpClientTest, PostsBytesAndBringsTheAnswer) {
    const std::string frame("\0\1\xff", 3), reply("\0ok\0", 4);
    server.answer("/entry", reply);
    const HttpResponse response = exchange(server.url("/entry"), frame);
    EXPECT_TRUE(response.succeeded);
    EXPECT_EQ(response.status, 200);
    EXPECT_EQ(response.body, reply);
    EXPECT_NE(response.headers.find("Content-Length: 4"), std::string::npos);
    ASSERT_EQ(server.requests().size(), 1u);
    EXPECT_EQ(server.requests()[0].method, "POST");
    EXPECT_EQ(server.requests()[0].body, frame);
}

TEST_F(HttpClientTest, FailuresHaveAnError) {
    server.answer("/broken", "sorry", "500 Internal Server Error");
    server.answerRaw("/cut", "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf");
    server.answerRaw("/away",
                     "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nConnection: close\r\n\r\n");
    server.answer("/endless", std::string((16 << 20) + 1, 'x'));
    const std::string urls[] = {server.url("/broken"),
                                server.url("/cut"),
                                server.url("/away"),
                                server.url("/endless"),
                                "http://127.0.0.1:1/",
                                "file:///etc/hostname",
                                ""};
    for (const std::string& url : urls) {
        const HttpResponse response = exchange(url);
        EXPECT_FALSE(response.succeeded) << url;
        EXPECT_FALSE(response.error.empty()) << url;
    }
    EXPECT_EQ(exchange(server.url("/broken")).status, 500);
}

TEST_F(HttpClientTest, NothingIsSentAgainWhenItsAnswerGetsLost) {
    server.answerRaw("/look", "HTTP/1.1 200 OK\r\nConnection: keep-alive\r\nContent-Length: 0\r\n\r\n");
    server.answer("/buy", "");
    EXPECT_TRUE(exchange(server.url("/look"), "first").succeeded);
    EXPECT_FALSE(exchange(server.url("/buy"), "second").succeeded);
    const auto heard = server.requests();
    EXPECT_EQ(std::ranges::count(heard, "second", &HttpTestServer::Request::body), 1);
}

TEST_F(HttpClientTest, CompletionsKeepTheOrderAndMaySendAgain) {
    server.answer("/a", "a");
    server.answer("/b", "b");
    std::string order;
    const auto add = [&](const HttpRequest&, const HttpResponse& response) { order += response.body; };
    client.send({server.url("/a"), "", ""}, [&](const HttpRequest& request, const HttpResponse& response) {
        add(request, response);
        client.send({server.url("/a"), "", ""}, add);
    });
    client.send({server.url("/b"), "", ""}, add);
    EXPECT_TRUE(deliverAll([&] { client.deliver(); }, [&] { return client.pending(); }));
    EXPECT_EQ(order, "aba");
}

TEST_F(HttpClientTest, ShutdownGivesUpWhatIsUnderWay) {
    server.answerRaw("/silent", "");
    bool called = false;
    const auto completion = [&](const HttpRequest&, const HttpResponse&) { called = true; };
    client.send({server.url("/silent"), "", ""}, completion);
    client.send({server.url("/silent"), "", ""}, completion);
    while (server.requests().empty()) std::this_thread::yield();
    client.shutdown();
    EXPECT_EQ(client.pending(), 0);
    client.deliver();
    EXPECT_FALSE(called);

    server.answer("/again", "yes");
    EXPECT_EQ(exchange(server.url("/again")).body, "yes");
}

}  // namespace
