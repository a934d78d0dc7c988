/*
 * Lets tests speak real HTTP without a network. The constructor opens a listening socket and
 * starts a thread, which reads a request, hands its text to the callback and sends back the result
 * unchanged. That callback runs on the server's thread, and a slow answer holds up the next
 * client.
 */
#pragma once
#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <functional>
#include <string>
#include <thread>

// A web server on 127.0.0.1 that answers one request at a time with what the test makes of its text.
class TestServer {
public:
    explicit TestServer(std::function<std::string(const std::string&)> answer) : _answer(std::move(answer)) {
        _socket = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        // The port is left at zero, so the system picks a free one; getsockname then tells which,
        // and the URL is built from it.
        bind(_socket, reinterpret_cast<sockaddr*>(&address), size);
        listen(_socket, 16);
        getsockname(_socket, reinterpret_cast<sockaddr*>(&address), &size);
        _url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
        _thread = std::thread([this] { Run(); });
    }
    ~TestServer() {
        shutdown(_socket, SHUT_RDWR);  // wakes accept
        _thread.join();
        close(_socket);
    }
    const std::string& Url() const { return _url; }
    int Requests() const { return _requests; }

private:
    void Run() {
        for (int client; (client = accept(_socket, nullptr, nullptr)) >= 0; close(client)) {
            std::string request;
            char bytes[4096];
            auto complete = [&] {
                const auto head = request.find("\r\n\r\n");
                const auto length = request.find("Content-Length: ");
                // Without a Content-Length in the head, find gives npos or a place in the body;
                // neither is below head, so no body is awaited.
                return head != request.npos &&
                       request.size() >= head + 4 + (length < head ? std::stoul(request.substr(length + 16)) : 0);
            };
            while (!complete()) {
                const auto count = read(client, bytes, sizeof bytes);
                if (count <= 0) break;
                request.append(bytes, static_cast<std::size_t>(count));
            }
            ++_requests;
            const std::string answer = _answer(request);
            // An empty answer plays a server that hangs: the connection stays open, without a byte
            // sent, until the client closes it.
            if (answer.empty()) {
                while (read(client, bytes, sizeof bytes) > 0) {  // until the other side gives up
                }
            }
            const bool trickles = request.starts_with("GET /trickle");
            for (std::size_t at = 0; at < answer.size();) {
                // MSG_NOSIGNAL turns a client that has hung up into an error here instead of a
                // SIGPIPE that would end the tests. A trickled answer takes 20 ms a byte.
                const auto count = send(client, answer.data() + at, trickles ? 1 : answer.size() - at, MSG_NOSIGNAL);
                if (count <= 0) break;
                if (trickles) usleep(20'000);
                at += static_cast<std::size_t>(count);
            }
        }
    }
    std::function<std::string(const std::string&)> _answer;
    std::string _url;
    int _socket;
    std::atomic<int> _requests = 0;
    std::thread _thread;
};
